#pragma once

#include "core/kinds/UsageType.h"
#include "engine/data/EnumNames.h"
#include "production/workers/ManagerUses.h"
#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class ConfigService;
class MessagingService;
class DailyUses;

/// Asks before something is used that can be used only some times a day. The VIP level says how often.
class LimitedUsePopup : public PopupViewModel {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(Quillmere::UsageType usageType MEMBER _usageType)
    Q_PROPERTY(QString usageName READ usageName NOTIFY offerChanged)
    Q_PROPERTY(int vipLevel MEMBER _vipLevel NOTIFY offerChanged)
    Q_PROPERTY(int usesLeft READ usesLeft NOTIFY offerChanged)
    Q_PROPERTY(double diamondCosts READ diamondCosts NOTIFY offerChanged)
public:
    QString usageName() const { return enumName(_usageType); }
    int usesLeft() const { return _offer.usesLeft; }
    /// 0 when it is free.
    double diamondCosts() const { return _offer.diamondCosts; }

    /// The player agrees, and has paid if that was necessary.
    Q_INVOKABLE void submit();
    void close() override;

signals:
    void offerChanged();

protected:
    struct Offer {
        int usesLeft = 0;
        double diamondCosts = 0;
        bool operator==(const Offer&) const = default;
    };

    void askFor(const ManagerUse& use, const DailyUses& dailyUses);
    virtual Offer offer(int usesLeft) const = 0;
    virtual void use() { _use->SubmitAction(); }

    void started() override { update(); }
    /// The day may end meanwhile, and another begin.
    void frame(double) override { update(); }

private:
    void update();

    std::optional<ManagerUse> _use;
    const DailyUses* _dailyUses = nullptr;
    UsageType _usageType = UsageType::Unset;
    int _vipLevel = 0;
    Offer _offer;
};

/// Managers go on for diamonds when their uses are spent.
class UseManagerPopup : public LimitedUsePopup {
    Q_OBJECT
    QML_ANONYMOUS
protected:
    void askFor(const ManagerUse& use, const DailyUses& dailyUses, const ConfigService& config);
    Offer offer(int usesLeft) const override;
    void use() override;

private:
    const ConfigService* _config = nullptr;
};

/// Power-ups wait for the next day. Who has none pays for it.
class UsePowerUpPopup : public LimitedUsePopup {
    Q_OBJECT
    QML_ANONYMOUS
public:
    /// The player lacks the diamonds, and is in the shop by now.
    Q_INVOKABLE void buyFailed();

protected:
    void askFor(const PowerUpUse& use, const DailyUses& dailyUses, const MessagingService& messages);
    Offer offer(int usesLeft) const override { return {usesLeft, _diamondCosts}; }
    void use() override;

private:
    const MessagingService* _messages = nullptr;
    double _diamondCosts = 0;
    bool _closeOnShopLoad = false;
};

}
