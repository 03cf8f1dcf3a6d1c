#pragma once

#include "production/workers/ManagerPlan.h"

#include <vector>

namespace Quillmere {

class ProducerTemplateRepository;
class ProductionChainPathService;
class TownData;
struct ProducerTemplate;

/// A copy of a producer with the levels that a manager considers. The real one is not changed.
struct SimulatedProducer {
    bool isBuilt() const;

    ProducerData* data;
    const ProducerTemplate* kind;
    std::vector<SimulatedProducer*> precursors = {};
    std::vector<SimulatedProducer*> successors = {};
    int levels = 0;
    double price = 0;
    float efficiency = 0;
    bool upgradesPossible = true;
};

/// A copy of a town's producers on which managers try out purchases, with a limited amount of money or workers.
class SimulatedTown {
public:
    SimulatedTown(const TownData& town, double purse, const ProductionChainPathService& paths,
                  const ProducerTemplateRepository& templates);
    SimulatedTown(const SimulatedTown&) = delete;

    SimulatedProducer& of(const ProducerData& producer);

    /// Adds a level, unless the purse is too small or there is no such price.
    bool buyLevel(SimulatedProducer& producer, double price);

    double purse() const { return _purse; }

    /// Stores the town's state, so that all following purchases can be undone. `credit` is the amount that they may
    /// exceed the purse by.
    class Attempt {
    public:
        explicit Attempt(SimulatedTown& town, double credit = 0);
        void undo() const;
        double costs() const { return _purse - _town._purse; }

    private:
        SimulatedTown& _town;
        std::vector<std::tuple<int, double, float>> _levels;
        std::size_t _bought;
        double _purse, _credit;
    };

    /// All purchases, ordered by the first purchase for each producer.
    ManagerPlan plan() const;

    std::vector<SimulatedProducer> producers;

private:
    std::vector<const SimulatedProducer*> _bought;
    double _purse;
    double _credit = 0;
    int _levelsLeft = 100'000; ///< bounds the loops of planning with any configuration
};

}
