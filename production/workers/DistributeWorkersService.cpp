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
    using PerTick = double (ProducerData::*)() const;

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

    /// What they earn doesn't change while planning, so each is the best until its next level is too dear.
    void feedTheBest() {
        SimulatedProducer* richest = best(&ProducerData::ConstantMoneyPerTick);
        SimulatedProducer* mostGlorious = best(&ProducerData::ConstantGloryPerTick);
        while (richest && mostGlorious) {
            if (!hire(*richest)) richest = best(&ProducerData::ConstantMoneyPerTick);
            if (!hire(*mostGlorious)) mostGlorious = best(&ProducerData::ConstantGloryPerTick);
        }
    }

    /// None when nobody can pay for another level.
    SimulatedProducer* best(PerTick earnings) {
        SimulatedProducer* best = nullptr;
        for (SimulatedProducer& producer : _town.producers)
            if (producer.isBuilt() && producer.upgradesPossible &&
                (!best || (producer.data->*earnings)() > (best->data->*earnings)()))
                best = &producer;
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

    /// Every supplier counts as a whole, also when it feeds others too.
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
