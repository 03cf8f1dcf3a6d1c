#pragma once

#include "production/workers/ManagerPlan.h"

#include <vector>

namespace Quillmere {

class ProducerTemplateRepository;
class ProductionChainPathService;
class TownData;
struct ProducerTemplate;

/// A producer as it would be with the levels that a manager considers. The real one stays as it is.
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

/// A town's producers for managers to try things out, with a purse that they may spend.
class SimulatedTown {
public:
    SimulatedTown(const TownData& town, double purse, const ProductionChainPathService& paths,
                  const ProducerTemplateRepository& templates);
    SimulatedTown(const SimulatedTown&) = delete;

    SimulatedProducer& of(const ProducerData& producer);

    /// Adds a level, unless the purse is too small or there is no such price.
    bool buyLevel(SimulatedProducer& producer, double price);

    double purse() const { return _purse; }

    /// Remembers the town as it is, so that what is bought from now on can be given back. Until then it may spend more
    /// than it has.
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

    /// What was bought, by the producer that got it first.
    ManagerPlan plan() const;

    std::vector<SimulatedProducer> producers;

private:
    std::vector<const SimulatedProducer*> _bought;
    double _purse;
    double _credit = 0;
    int _levelsLeft = 100'000; ///< whatever the configuration says, an end comes
};

}
