#pragma once

#include "state/features/DailyBonusData.h"
#include "ui/popups/PopupViewModel.h"

#include <QVariantList>

namespace Quillmere {

class BackActionService;
class CurrencyFormattingService;
class DailyBonusService;

/// The reward of a daily bonus card that is offered before its day.
struct DailyBonusOffer {
    std::shared_ptr<DailyBonusCardData> Card;
    int Index;
};

/// The popup that sells the next reward of a card before its day. It closes when that day has come.
class BuyDailyBonusRewardPopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double costs MEMBER _costs NOTIFY constructed)
    /// The offered rewards. Each is a RewardDisplay.
    Q_PROPERTY(QVariantList rewards MEMBER _rewards NOTIFY constructed)
public:
    void Construct(const DailyBonusOffer& offer, const DailyBonusService& service,
                   const CurrencyFormattingService& format, BackActionService& backActions);

    /// Called when the player has paid.
    Q_INVOKABLE void unlock();
    /// Called when the player has too few diamonds. Closes the card too, for it would cover the shop that opens.
    Q_INVOKABLE void buyFailed();

signals:
    void constructed();

protected:
    INJECT(BuyDailyBonusRewardPopup)
    void frame(double seconds) override;

private:
    DailyBonusData::Card _card;
    int _index = 0;
    const DailyBonusService* _service = nullptr;
    BackActionService* _backActions = nullptr;
    double _costs = 0;
    QVariantList _rewards;
};

}
