#include "production/workers/DistributeWorkersService.h"

#include "core/templates/ProducerTemplates.h"
#include "production/model/ProducerOutputCalculationService.h"
#include "production/model/ProducerUpgradeService.h"
#include "production/workers/SimulatedTown.h"
#include "state/towns/TownData.h"

#include <algorithm>

namespace Quillmere {
namespace {

class Distribution {
public:
    Distribution(SimulatedTown& town, const ProducerOutputCalculationService& outputs, const ConfigService& config)
        : _town(town), _outputs(outputs), _config(config) {}

    void run() {
        if (!staffEverybody()) return;
        raiseEfficiency();
        feedTheBest();
    }

private:
    using PerTick = double (ProducerOutputCalculationService::*)(const ProducerData&, double, float) const;

    bool staffEverybody() {
        for (SimulatedProducer& producer : _town.producers)
            if (producer.isBuilt() && producer.data->WorkerLevel == 0 && !hire(producer)) return false;
        return true;
    }

    void raiseEfficiency() {
        std::vector<SimulatedProducer*> built;
        for (SimulatedProducer& producer : _town.producers)
            if (producer.isBuilt()) built.push_back(&producer);
        std::ranges::stable_sort(built, {}, &SimulatedProducer::efficiency);
        for (SimulatedProducer* producer : built) {
            if (producer->efficiency >= 1) return;
            while (producer->efficiency < 1 && hireAtASupplierOf(*producer)) {
            }
        }
    }

    bool hireAtASupplierOf(const SimulatedProducer& producer) {
        std::vector<SimulatedProducer*> suppliers = producer.precursors;
        std::ranges::stable_sort(suppliers, {}, &Distribution::workerLevel);
        return std::ranges::any_of(suppliers, [&](auto* supplier) { return supplier->isBuilt() && hire(*supplier); });
    }

    /// Hires at the producers with the highest earnings. A producer is chosen until the town cannot pay its next level.
    void feedTheBest() {
        const auto richestNow = [this] { return best(&ProducerOutputCalculationService::CalculateMoneyPerTick); };
        const auto mostGloriousNow = [this] { return best(&ProducerOutputCalculationService::CalculateGloryPerTick); };
        SimulatedProducer* richest = richestNow();
        SimulatedProducer* mostGlorious = mostGloriousNow();
        while (richest && mostGlorious) {
            if (!hire(*richest)) richest = richestNow();
            if (!hire(*mostGlorious)) mostGlorious = mostGloriousNow();
        }
    }

    /// The producer with the highest earnings, computed with the supplies that the plan will bring: after retraining, a
    /// town has no workers and therefore no supplies yet. Null when no producer can get another level.
    SimulatedProducer* best(PerTick earnings) {
        SimulatedProducer* best = nullptr;
        double most = 0;
        for (SimulatedProducer& producer : _town.producers) {
            if (!producer.isBuilt() || !producer.upgradesPossible) continue;
            const double earned = (_outputs.*earnings)(*producer.data, producer.data->OutputLevel, producer.efficiency);
            if (best && earned <= most) continue;
            best = &producer;
            most = earned;
        }
        return best;
    }

    bool hire(SimulatedProducer& producer) {
        producer.upgradesPossible =
            producer.upgradesPossible &&
            _town.buyLevel(producer, _config.ProducerWorkerCost(*producer.data, workerLevel(&producer)));
        if (!producer.upgradesPossible) return false;
        for (SimulatedProducer* customer : producer.successors)
            if (customer->isBuilt()) supply(*customer);
        return true;
    }

    static int workerLevel(const SimulatedProducer* producer) { return producer->data->WorkerLevel + producer->levels; }

    /// Updates the efficiency of a customer. The whole output of each supplier is counted, even if it has other
    /// customers too.
    void supply(SimulatedProducer& customer) {
        const double level = customer.data->OutputLevel;
        const std::size_t inputs = customer.kind->InputProducts.size();
        const double need = (inputs > 0 ? _config.ProducerInputA(*customer.data, level) : 0) +
                            (inputs > 1 ? _config.ProducerInputB(*customer.data, level) : 0);
        double supplied = 0;
        for (const SimulatedProducer* supplier : customer.precursors)
            supplied += _outputs.CalculateConsistentProductOutput(*supplier->data, supplier->data->OutputLevel,
                                                                  supplier->data->WorkersSpent + supplier->price,
                                                                  supplier->efficiency);
        customer.efficiency = need > 0 ? float(std::clamp(supplied / need, 0., 1.)) : 1;
    }

    SimulatedTown& _town;
    const ProducerOutputCalculationService& _outputs;
    const ConfigService& _config;
};

}

ManagerPlan DistributeWorkersService::SimulateWorkerDistribution(const TownData& town) const {
    SimulatedTown copy(town, town.GetCurrency(SoftCurrency::Worker), _paths, _templates);
    Distribution(copy, _outputs, _config).run();
    ManagerPlan plan = copy.plan();
    std::ranges::sort(plan.purchases, {}, [&](const auto& purchase) { return &copy.of(*purchase.producer); });
    return plan;
}

bool DistributeWorkersService::ApplySimulationResult(const ManagerPlan& plan) const {
    bool anyHired = false;
    for (const auto& [producer, levels, price] : plan.purchases)
        anyHired |= _upgrades.MultipleWorkerUpgradesForProducer(*producer, levels);
    return anyHired;
}

}
