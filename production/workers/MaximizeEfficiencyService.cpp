#include "production/workers/MaximizeEfficiencyService.h"

#include "core/templates/ProducerTemplates.h"
#include "production/chains/ProductionChainPathService.h"
#include "production/model/ProducerOutputCalculationService.h"
#include "production/model/ProducerUpgradeService.h"
#include "production/workers/SimulatedTown.h"
#include "state/towns/TownData.h"

#include <algorithm>

namespace Quillmere {
namespace {

/// The manager saves money for levels that cost up to this many times the town's money.
constexpr double FarthestGoal = 100;
/// A level is not bought when the best one gives more than this many times as much for its price.
constexpr double LeastShare = 4;

class Maximization {
public:
    using Producers = std::vector<SimulatedProducer*>;

    Maximization(SimulatedTown& town, const ProducerOutputCalculationService& outputs, const ConfigService& config)
        : _town(town), _outputs(outputs), _config(config) {
        for (const SimulatedProducer& producer : town.producers) {
            _money += earnings(producer, &ConfigService::ProducerMoneyOutput);
            _glory += earnings(producer, &ConfigService::ProducerGloryOutput);
        }
        if (!(_money > 0)) _money = 1;
        if (!(_glory > 0)) _glory = 1;
    }

    /// Upgrades these producers first, and then their suppliers with the remaining money. Levels that give less than
    /// `enough` for their price are left out.
    void maximize(const Producers& producers, double enough = 0) {
        Producers growing = producers;
        double goal = enough;
        while (SimulatedProducer* best = mostWorthwhile(growing, goal)) {
            grow(*best);
            goal = enough;
        }
        for (const SimulatedProducer* producer : producers)
            maximize(producer->precursors, goal);
    }

private:
    static int level(const SimulatedProducer& producer) { return producer.data->OutputLevel + producer.levels; }

    /// The producer whose next level gives most for its price. Null when a level that the town can't pay yet is worth
    /// so much more that it is better to save for it. Producers that cannot be upgraded any more are removed from the
    /// list.
    SimulatedProducer* mostWorthwhile(Producers& producers, double& enough) {
        SimulatedProducer* best = nullptr;
        double most = enough;
        std::erase_if(producers, [&](SimulatedProducer* producer) {
            const double before = worth();
            const SimulatedTown::Attempt attempt(_town, FarthestGoal * _town.purse());
            const bool grows = grow(*producer);
            const double costs = attempt.costs();
            const double value = (worth() - before) / costs;
            attempt.undo();
            if (!grows) return true;
            enough = std::max(enough, value / LeastShare);
            if (costs <= _town.purse() && value >= most) {
                best = producer;
                most = value;
            }
            return false;
        });
        return most >= enough ? best : nullptr;
    }

    /// Buys the supplies that a producer lacks, or else its next level together with the supplies for that.
    bool grow(SimulatedProducer& producer) {
        const SimulatedTown::Attempt attempt(_town);
        const bool isFed = suppliersMatch(producer, level(producer));
        if (isFed && attempt.costs() > 0) {
            producer.efficiency = 1;
            return true;
        }
        return isFed && suppliersMatch(producer, level(producer) + 1) && upgrade(producer);
    }

    /// The town's earnings of money and glory, each relative to the current ones.
    double worth() const {
        double worth = 0;
        for (const SimulatedProducer& producer : _town.producers)
            worth += earnings(producer, &ConfigService::ProducerMoneyOutput) / _money +
                     earnings(producer, &ConfigService::ProducerGloryOutput) / _glory;
        return worth;
    }

    /// The earnings of a producer. One that isn't built yet is assumed to have one worker and full supplies.
    double earnings(const SimulatedProducer& producer,
                    double (ConfigService::*output)(const ProducerPlace&, double) const) const {
        if (level(producer) == 0) return 0;
        const ProducerData& data = *producer.data;
        const double labour =
            data.WorkerLevel > 0 ? data.ConstantLabourPerSecond() : _config.ProducerLabourProduced(data, 1);
        return (_config.*output)(data, level(producer)) * labour / data.LabourNeededPerTick *
               (producer.isBuilt() ? producer.efficiency : 1);
    }

    bool upgrade(SimulatedProducer& producer) {
        return _town.buyLevel(producer, _config.ProducerMoneyCost(*producer.data, level(producer)));
    }

    /// Upgrades the suppliers as far as this level of their customer needs it. Returns whether they then suffice.
    bool suppliersMatch(const SimulatedProducer& customer, int customerLevel) {
        const auto& inputs = customer.kind->InputProducts;
        bool match = true;
        for (SimulatedProducer* supplier : customer.precursors) {
            const bool isFirst = inputs.front() == supplier->kind->OutputProduct;
            const double required = isFirst ? _config.ProducerInputA(*customer.data, customerLevel)
                                            : _config.ProducerInputB(*customer.data, customerLevel);
            match = canProduce(*supplier, required) && match;
        }
        return match;
    }

    bool canProduce(SimulatedProducer& producer, double required) {
        if (!suppliersMatch(producer, level(producer))) return false;
        while (output(producer) < required)
            if (!suppliersMatch(producer, level(producer) + 1) || !upgrade(producer)) return false;
        return true;
    }

    /// A producer that is not built yet has no efficiency of its own, so it counts as fully supplied.
    double output(const SimulatedProducer& producer) const {
        const ProducerData& data = *producer.data;
        return _outputs.CalculateConsistentProductOutput(data, level(producer), data.WorkersSpent,
                                                         producer.isBuilt() ? data.TotalProductionEfficiency() : 1);
    }

    SimulatedTown& _town;
    const ProducerOutputCalculationService& _outputs;
    const ConfigService& _config;
    double _money = 0;
    double _glory = 0;
};

}

ManagerPlan MaximizeEfficiencyService::MaximizeTownEfficiency(const TownData& town) const {
    SimulatedTown copy(town, town.GetCurrency(SoftCurrency::Money), _paths, _templates);
    Maximization::Producers last;
    for (const ProducerData* producer : _paths.GetTownEndProducers(town))
        last.push_back(&copy.of(*producer));
    Maximization(copy, _outputs, _config).maximize(last);
    return copy.plan();
}

bool MaximizeEfficiencyService::ApplySimulationResults(const ManagerPlan& plan) const {
    bool anyBought = false;
    for (const auto& [producer, levels, price] : plan.purchases)
        anyBought |= _upgrades.MultipleOutputUpgradesForProducer(*producer, levels);
    return anyBought;
}

}
