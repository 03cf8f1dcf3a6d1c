#include "production/workers/SimulatedTown.h"

#include "core/templates/TemplateRepositories.h"
#include "production/chains/ProductionChainPathService.h"
#include "state/towns/TownData.h"

#include <algorithm>

namespace Quillmere {

bool SimulatedProducer::isBuilt() const { return data->OutputLevel > 0; }

SimulatedTown::SimulatedTown(const TownData& town, double purse, const ProductionChainPathService& paths,
                             const ProducerTemplateRepository& templates)
    : _purse(purse) {
    for (ProducerData* data : town.GetProducerDatas())
        producers.push_back({.data = data,
                             .kind = templates.GetTemplateOfLocation(data->ProducerTypeID),
                             .efficiency = data->ProductionEfficiency()});
    for (SimulatedProducer& producer : producers) {
        for (const ProducerData* supplier : paths.GetProducerPrecursorsInProductionChain(*producer.data))
            producer.precursors.push_back(&of(*supplier));
        for (const ProducerData* customer : paths.GetProducerSuccessorsInProductionChain(*producer.data))
            producer.successors.push_back(&of(*customer));
    }
}

SimulatedProducer& SimulatedTown::of(const ProducerData& producer) {
    return *std::ranges::find(producers, &producer, &SimulatedProducer::data);
}

bool SimulatedTown::buyLevel(SimulatedProducer& producer, double price) {
    if (!(price > 0) || price > _purse + _credit || _levelsLeft == 0) return false;
    if (producer.levels == 0) _bought.push_back(&producer);
    --_levelsLeft;
    _purse -= price;
    producer.price += price;
    ++producer.levels;
    return true;
}

SimulatedTown::Attempt::Attempt(SimulatedTown& town, double credit)
    : _town(town), _bought(town._bought.size()), _purse(town._purse), _credit(town._credit) {
    town._credit += credit;
    for (const SimulatedProducer& producer : town.producers)
        _levels.emplace_back(producer.levels, producer.price, producer.efficiency);
}

void SimulatedTown::Attempt::undo() const {
    for (std::size_t i = 0; i < _levels.size(); ++i) {
        SimulatedProducer& producer = _town.producers[i];
        std::tie(producer.levels, producer.price, producer.efficiency) = _levels[i];
    }
    _town._bought.resize(_bought);
    _town._purse = _purse;
    _town._credit = _credit;
}

ManagerPlan SimulatedTown::plan() const {
    ManagerPlan plan;
    for (const SimulatedProducer* producer : _bought) {
        plan.purchases.push_back({producer->data, producer->levels, producer->price});
        plan.costs += producer->price;
    }
    return plan;
}

}
