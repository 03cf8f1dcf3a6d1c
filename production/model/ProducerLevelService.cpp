#include "production/model/ProducerLevelService.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "state/ConfigService.h"
#include "state/kingdom/KingdomDataRepository.h"

#include <algorithm>

namespace Quillmere {
namespace {

/// A bound that no player reaches. Without it, levels with constant prices could be bought in an almost endless loop.
constexpr int HighestLevel = 10'000;

struct Levels {
    int bought = 0;
    double rest;
};

template<class Price>
Levels buyBack(double spent, Price priceOf) {
    // Above 2^53 a sum of prices is rounded, and would lack a little for the last level.
    const double rounding = spent * 1e-12;
    Levels levels{.rest = spent};
    while (levels.bought < HighestLevel) {
        const double price = priceOf(levels.bought);
        if (!(price > 0 && price <= levels.rest + rounding)) break;
        levels.rest -= price;
        ++levels.bought;
    }
    return levels;
}

/// Returns the rest that was too small for another level. It counts neither as earned nor as spent.
void refund(TownData& town, SoftCurrency currency, double rest) {
    town.SetCurrency(currency, town.GetCurrency(currency) + rest);
    town.TotalSpentCurrencies[currency] -= rest;
}

}

ProducerLevelService::ProducerLevelService(KingdomDataRepository& kingdom, const MessagingService& messages,
                                           const ConfigService& config)
    : _kingdom(kingdom.Data()), _messages(messages), _config(config) {}

void ProducerLevelService::InitProducerLevels(ProducerData& producer) const {
    TownData& town = *producer.DataParent;
    if (producer.MoneySpent > 0) {
        const Levels levels =
            buyBack(producer.MoneySpent, [&](int level) { return _config.ProducerMoneyCost(producer, level); });
        if (levels.rest > 0) {
            refund(town, SoftCurrency::Money, levels.rest);
            producer.AddMoneySpent(-levels.rest);
        }
        producer.OutputLevel = std::max(levels.bought, 1);
        _messages.Broadcast(ProducerEvents::ProducerOutputLevelChange, producer);
    }
    if (producer.WorkersSpent > 0) {
        const Levels levels =
            buyBack(producer.WorkersSpent, [&](int level) { return _config.ProducerWorkerCost(producer, level); });
        if (levels.rest > 0) {
            refund(town, SoftCurrency::Worker, levels.rest);
            producer.AddWorkersSpent(-levels.rest);
        }
        producer.WorkerLevel = levels.bought;
        _messages.Broadcast(ProducerEvents::ProducerWorkerLevelChange, producer);
    }
}

void ProducerLevelService::CalculateLabourForLevel(ProducerData& producer) const {
    producer.LabourNeededPerTick = _config.ProducerLabourNeeded(producer, producer.OutputLevel);
}

double ProducerLevelService::ProducersBuilt() const {
    int built = 0;
    for (const TownData* town : _kingdom.GetTownDatas())
        for (const auto& [type, producer] : town->Producers)
            built += producer->OutputLevel > 0;
    return built;
}

double ProducerLevelService::CurrentMaxProducerOutputLevel() const {
    int highest = 0;
    for (const TownData* town : _kingdom.GetTownDatas()) {
        if (!town->TownBuildData->Built) continue;
        for (const auto& [type, producer] : town->Producers)
            highest = std::max(highest, producer->OutputLevel.get());
    }
    return highest;
}

}
