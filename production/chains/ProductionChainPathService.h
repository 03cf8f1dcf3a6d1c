#pragma once

#include <vector>

namespace Quillmere {

class ProducerData;
class ProducerTemplateRepository;
class ProductionPathData;
class TownData;
class TownTemplateRepository;

/// Finds the suppliers and customers of producers in a town.
class ProductionChainPathService {
public:
    using Producers = std::vector<ProducerData*>;

    ProductionChainPathService(const TownTemplateRepository& towns, const ProducerTemplateRepository& producers)
        : _towns(towns), _producers(producers) {}

    /// The suppliers of the producer, in the order of its inputs.
    Producers GetProducerPrecursorsInProductionChain(const ProducerData& producer) const;
    /// The producers that it supplies.
    Producers GetProducerSuccessorsInProductionChain(const ProducerData& producer) const;
    /// The producers that supply no other, in the order of the town's layout.
    Producers GetTownEndProducers(const TownData& town) const;

    /// Updates the record of the path's last producer with whether all its suppliers are built.
    void CheckIfPrecursorsAreBuildForEndProducer(const ProductionPathData& path) const;

    /// Highlights the paths into and out of the producer.
    void ShowProductionPathsOf(const ProducerData& producer) const;
    void ResetPathVisibility(const TownData& town) const;

private:
    std::vector<ProductionPathData*> pathsTo(const ProducerData& producer) const;
    const std::vector<ProductionPathData*>& pathsFrom(const ProducerData& producer) const;

    const TownTemplateRepository& _towns;
    const ProducerTemplateRepository& _producers;
};

}
