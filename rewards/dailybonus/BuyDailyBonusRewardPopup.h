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

/// Offers the next reward of a card already today. It closes when there is nothing to wait for any more.
class BuyDailyBonusRewardPopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double costs MEMBER _costs NOTIFY constructed)
    /// What the player buys. Each is a RewardDisplay.
    Q_PROPERTY(QVariantList rewards MEMBER _rewards NOTIFY constructed)
public:
    void Construct(const DailyBonusOffer& offer, const DailyBonusService& service,
                   const CurrencyFormattingService& format, BackActionService& backActions);

    /// The player has paid.
    Q_INVOKABLE void unlock();
    /// The shop opens, and the card must not lie over it.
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
