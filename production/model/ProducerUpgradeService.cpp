#include "production/model/ProducerUpgradeService.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "production/currencies/SoftCurrencyService.h"
#include "state/ConfigService.h"
#include "state/towns/ProducerData.h"
#include "state/towns/TownData.h"

#include <optional>

namespace Quillmere {
namespace {

/// The price of several levels. No value when one of them has no price.
template<class Price>
std::optional<double> sumOfPrices(int level, int count, Price priceOf) {
    if (count < 0) return {};
    double sum = 0;
    for (const int last = level + count; level < last; ++level) {
        const double price = priceOf(level);
        if (!(price > 0)) return {};
        sum += price;
    }
    return sum;
}

}

bool ProducerUpgradeService::MultipleOutputUpgradesForProducer(ProducerData& producer, int upgradeCount) const {
    const auto price = sumOfPrices(producer.OutputLevel, upgradeCount,
                                   [&](int level) { return _config.ProducerMoneyCost(producer, level); });
    if (!price || !_currencies.RequestCurrency(*producer.DataParent, SoftCurrency::Money, *price)) return false;
    producer.AddMoneySpent(*price);
    producer.OutputLevel += upgradeCount;
    _messages.Broadcast(ProducerEvents::ProducerOutputLevelChange, producer);
    return true;
}

bool ProducerUpgradeService::MultipleWorkerUpgradesForProducer(ProducerData& producer, int upgradeCount) const {
    const auto price = sumOfPrices(producer.WorkerLevel, upgradeCount,
                                   [&](int level) { return _config.ProducerWorkerCost(producer, level); });
    if (!price || !_currencies.RequestCurrency(*producer.DataParent, SoftCurrency::Worker, *price)) return false;
    producer.AddWorkersSpent(*price);
    producer.WorkerLevel += upgradeCount;
    _messages.Broadcast(ProducerEvents::ProducerWorkerLevelChange, producer);
    return true;
}

void ProducerUpgradeService::CheckOutputLevelUpgradeCosts(ProducerData& producer) const {
    producer.CurrentProducerCosts = _config.ProducerMoneyCost(producer, producer.OutputLevel);
    CheckOutputLevelUpgradePossible(producer);
}

void ProducerUpgradeService::CheckOutputLevelUpgradePossible(ProducerData& producer) const {
    const double price = producer.CurrentProducerCosts;
    const bool possible = price > 0 && price <= producer.DataParent->GetCurrency(SoftCurrency::Money);
    if (possible == producer.OutputLevelUpgradePossible) return;
    producer.OutputLevelUpgradePossible = possible;
    _messages.Broadcast(ProducerEvents::ProducerOutputLevelUpgradePossibleChange, producer);
}

}
