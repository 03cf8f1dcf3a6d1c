#pragma once

#include "core/kinds/UsageType.h"
#include "engine/data/EnumNames.h"
#include "production/workers/ManagerUses.h"
#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class ConfigService;
class MessagingService;
class DailyUses;

/// The popup before the use of something that is limited by day. The player's VIP level determines the limit.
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
    /// The price in diamonds; 0 when the use is free.
    double diamondCosts() const { return _offer.diamondCosts; }

    /// Called when the player has agreed, and has paid if necessary.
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
    /// Updated in every frame, for a new day may begin while the popup is open. A closing popup stays as it was.
    void frame(double) override {
        if (!isClosing()) update();
    }

private:
    void update();

    std::optional<ManagerUse> _use;
    const DailyUses* _dailyUses = nullptr;
    UsageType _usageType = UsageType::Unset;
    int _vipLevel = 0;
    Offer _offer;
};

/// The popup before the use of a manager. After the free uses of the day, further ones cost diamonds.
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

/// The popup before the use of a power-up. After the uses of the day it is blocked until the next one. A player without
/// the item pays with diamonds.
class UsePowerUpPopup : public LimitedUsePopup {
    Q_OBJECT
    QML_ANONYMOUS
public:
    /// Called when the player has too few diamonds and the shop has been opened.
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
