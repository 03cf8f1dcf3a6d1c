#include "production/chains/ProductionChainPathService.h"

#include "core/templates/TemplateRepositories.h"
#include "production/chains/ProductionChainData.h"
#include "state/towns/ProducerData.h"
#include "state/towns/TownData.h"

#include <algorithm>

namespace Quillmere {

std::vector<ProductionPathData*> ProductionChainPathService::pathsTo(const ProducerData& producer) const {
    const ProducerTemplate& kind = *_producers.GetTemplateOfLocation(producer.ProducerTypeID);
    std::vector<ProductionPathData*> paths;
    for (ProductType input : kind.InputProducts)
        if (auto* path = producer.DataParent->ProductionChain->GetPath({input, kind.OutputProduct}))
            paths.push_back(path);
    return paths;
}

const std::vector<ProductionPathData*>& ProductionChainPathService::pathsFrom(const ProducerData& producer) const {
    const ProducerTemplate& kind = *_producers.GetTemplateOfLocation(producer.ProducerTypeID);
    return producer.DataParent->ProductionChain->GetPathsOf(kind.OutputProduct);
}

ProductionChainPathService::Producers
ProductionChainPathService::GetProducerPrecursorsInProductionChain(const ProducerData& producer) const {
    Producers suppliers;
    for (const ProductionPathData* path : pathsTo(producer))
        suppliers.push_back(&path->startProducer);
    return suppliers;
}

ProductionChainPathService::Producers
ProductionChainPathService::GetProducerSuccessorsInProductionChain(const ProducerData& producer) const {
    Producers customers;
    for (const ProductionPathData* path : pathsFrom(producer))
        customers.push_back(&path->endProducer);
    return customers;
}

ProductionChainPathService::Producers ProductionChainPathService::GetTownEndProducers(const TownData& town) const {
    Producers last;
    for (ProducerType type : _towns.GetTemplateOfLocation(town.LocationID)->LayoutTemplate.ProducerTypes)
        if (ProducerData* producer = town.GetProducerDataOfLocation(type); producer && pathsFrom(*producer).empty())
            last.push_back(producer);
    return last;
}

void ProductionChainPathService::CheckIfPrecursorsAreBuildForEndProducer(const ProductionPathData& path) const {
    path.endProducer.PrecursorProducersAreBuilt = std::ranges::all_of(
        pathsTo(path.endProducer), [](const ProductionPathData* each) { return each->startProducer.OutputLevel > 0; });
}

void ProductionChainPathService::ShowProductionPathsOf(const ProducerData& producer) const {
    for (ProductionPathData* path : pathsTo(producer))
        path->IsPermanentlyVisible = true;
    for (ProductionPathData* path : pathsFrom(producer))
        path->IsPermanentlyVisible = true;
}

void ProductionChainPathService::ResetPathVisibility(const TownData& town) const {
    for (const auto& path : town.ProductionChain->GetAllPathData())
        path->IsPermanentlyVisible = false;
}

}
