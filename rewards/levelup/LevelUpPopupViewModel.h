#pragma once

#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class CurrencyFormattingService;
class LevelUpBonusService;
class MessagingService;
class TownData;
class TownTemplateRepository;

/// The popup that offers the bonus for new town levels. If the player closes it without taking the bonus, it warns
/// once, then the bonus is lost.
class LevelUpPopupViewModel : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString money MEMBER _money NOTIFY changed)
    Q_PROPERTY(QString workers MEMBER _workers NOTIFY changed)
    Q_PROPERTY(double costs MEMBER _costs NOTIFY changed)
    Q_PROPERTY(bool warned MEMBER _warningDisplayedBefore NOTIFY changed)
    /// Whether this is a boss town, whose reset takes the bonus.
    Q_PROPERTY(bool temporary MEMBER _temporary NOTIFY changed)
    Q_PROPERTY(QString trackingId MEMBER _trackingId NOTIFY changed)
public:
    void Construct(TownData& town, const TownTemplateRepository& towns, const LevelUpBonusService& bonus,
                   const CurrencyFormattingService& format, MessagingService& messages);

    /// Called when the price has been paid.
    Q_INVOKABLE void take();
    void close() override;

signals:
    void changed();

protected:
    INJECT(LevelUpPopupViewModel)
    void started() override;

private:
    void onLevelChange();
    void showOffer();
    void finish();

    TownData* _town = nullptr;
    QString _trackingId;
    const LevelUpBonusService* _bonus = nullptr;
    const CurrencyFormattingService* _format = nullptr;
    MessagingService* _messages = nullptr;
    QString _money; ///< empty for none
    QString _workers;
    double _costs = 0;
    int _offeredLevel = 0;
    bool _temporary = false;
    bool _warningDisplayedBefore = false;
};

}
