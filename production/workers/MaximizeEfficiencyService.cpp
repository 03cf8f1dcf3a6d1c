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

class Maximization {
public:
    using Producers = std::vector<SimulatedProducer*>;

    Maximization(SimulatedTown& town, const ProducerOutputCalculationService& outputs, const ConfigService& config)
        : _town(town), _outputs(outputs), _config(config) {}

    void maximize(Producers producers) {
        // Who lacks supplies as it is stays behind; its suppliers grow among themselves.
        for (std::size_t i = producers.size(); i-- > 0;) {
            if (suppliersMatch(*producers[i], level(*producers[i]))) continue;
            maximize(producers[i]->precursors);
            producers.erase(producers.begin() + std::ptrdiff_t(i));
        }
        while (upgradeEach(producers)) {
        }
        for (const SimulatedProducer* producer : producers)
            maximize(producer->precursors);
    }

private:
    static int level(const SimulatedProducer& producer) { return producer.data->OutputLevel + producer.levels; }

    /// Whether the last who could grow had the money for it.
    bool upgradeEach(const Producers& producers) {
        bool upgraded = false;
        for (SimulatedProducer* producer : producers)
            if (suppliersMatch(*producer, level(*producer) + 1)) upgraded = upgrade(*producer);
        return upgraded;
    }

    bool upgrade(SimulatedProducer& producer) {
        return _town.buyLevel(producer, _config.ProducerMoneyCost(*producer.data, level(producer)));
    }

    /// Upgrades the suppliers where they are too small for this level of their customer.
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

    /// Who isn't built yet has no efficiency of its own, and will have the supplies that it needs.
    double output(const SimulatedProducer& producer) const {
        const ProducerData& data = *producer.data;
        return _outputs.CalculateConsistentProductOutput(data, level(producer), data.WorkersSpent,
                                                         producer.isBuilt() ? data.TotalProductionEfficiency() : 1);
    }

    SimulatedTown& _town;
    const ProducerOutputCalculationService& _outputs;
    const ConfigService& _config;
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
