/*
 * Works out, again in every frame, how much money or how many workers a producer's purchase lacks
 * and what that costs in diamonds. The type decides which of the two is looked at, both for the
 * display and in paid(), which hands the purchase to the upgrade service. As soon as nothing is
 * missing, over() is emitted instead of changed().
 */
#include "rewards/offers/PurchaseShortage.h"

#include "production/currencies/CurrencyExchangeService.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "production/formatting/TimeFormattingService.h"
#include "rewards/offers/BuyProducerUpgradeService.h"
#include "state/towns/ProducerData.h"
#include "state/towns/TownData.h"

#include <cmath>

namespace Quillmere {

void PurchaseShortage::Construct(TownData& town, const BuyProducerUpgradeService& upgrades,
                                 const CurrencyExchangeService& exchange, const CurrencyFormattingService& format,
                                 const TimeFormattingService& timeFormat) {
    _town = &town;
    _upgrades = &upgrades;
    _exchange = &exchange;
    _format = &format;
    _timeFormat = &timeFormat;
}

void PurchaseShortage::update() {
    const ProducerData& producer = *_town->GetProducerDataOfLocation(_producer);
    const bool isOfWorkers = _type == ShopNotification::BuyProducerWorkerLevelWithDiamonds;
    const double missing = isOfWorkers ? lackOfWorkers(producer) : lackOfMoney(producer);
    // Exactly enough counts as enough: costs of 500 with 500 in the town leave 0 missing and emit
    // over().
    missing > 0 ? emit changed() : emit over();
}

double PurchaseShortage::lackOfWorkers(const ProducerData& producer) {
    const double missing = _upgrades->MissingWorkers(producer);
    _missing = QString::number(missing, 'f', 0);
    _costs = _exchange->GetDiamondCostsForNextWorkerUpgrade(producer);
    return missing;
}

double PurchaseShortage::lackOfMoney(const ProducerData& producer) {
    // Negative when the town has more than it needs, which update() treats like 0.
    const double missing = producer.CurrentProducerCosts - _town->GetCurrency(SoftCurrency::Money);
    const double seconds = _upgrades->SecondsToWarp(producer);
    // Rounded up, so that a lack of 0.2 is shown as 1 and not as nothing.
    _missing = _format->FormatCurrency(std::ceil(missing), true);
    _time = _timeFormat->FormatTime(seconds);
    // Without seconds to warp there is nothing to sell, so the price is 0 even if money is
    // missing, as in a town without income.
    _costs = seconds > 0 ? _exchange->CalculateDiamondCostsForTimeWarpTime(seconds) : 0;
    return missing;
}

void PurchaseShortage::paid() {
    // Only the producer's type is kept, so its data is looked up in the town at the time of
    // payment.
    ProducerData& producer = *_town->GetProducerDataOfLocation(_producer);
    if (_type == ShopNotification::BuyProducerWorkerLevelWithDiamonds)
        _upgrades->BuyWorkerUpgradeWithDiamonds(producer);
    else
        _upgrades->TimeWarpTillUpgradePossible(producer);
}

}
