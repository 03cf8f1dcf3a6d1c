#include "production/chains/ProductionChainCreationService.h"

#include "core/templates/TemplateRepositories.h"
#include "engine/data/EnumNames.h"
#include "production/chains/ProductionChainData.h"
#include "production/chains/ProductionChainPathService.h"
#include "production/chains/ProductionEfficiencyService.h"
#include "state/towns/ProducerData.h"
#include "state/towns/TownData.h"

#include <algorithm>
#include <stdexcept>

namespace Quillmere {

/// Updates a path and its two producers when one of them changes.
class ProductionChainCreationService::PathObserver : public Listener {
public:
    PathObserver(ProductionPathData& path, const ProductionEfficiencyService& efficiency,
                 const ProductionChainPathService& paths)
        : _path(path), _efficiency(efficiency), _paths(paths) {
        using Path = ProductionPathData::ObservableOptions;
        using Producer = ProducerData::ObservableOptions;
        ProducerData& supplier = path.startProducer;
        ProducerData& consumer = path.endProducer;
        path.addObserver(Path::Efficiency, this, &PathObserver::supply);
        supplier.addObserver(Producer::TotalProductOutput, this, &PathObserver::distribute);
        consumer.addObserver(Producer::InputRequestAmount + enumName(path.Products.InputProduct), this,
                             &PathObserver::distribute);
        supplier.WorkerLevel.observe(this, &PathObserver::enable);
        consumer.WorkerLevel.observe(this, &PathObserver::enable);
        // A supplier delivers from its first worker on, even if workers add nothing to its output.
        supplier.WorkerLevel.observe(this, &PathObserver::distribute);
        supplier.OutputLevel.observe(this, &PathObserver::checkPrecursors);
    }

    void update() {
        enable();
        distribute();
        checkPrecursors();
    }

private:
    void supply() { _efficiency.CalculateProducerEfficiency(_path.endProducer); }
    void distribute() { _efficiency.CalculateOutputDistributionOfProducerAlongPaths(_path.startProducer); }
    void enable() { _path.PathEnabled = _path.startProducer.WorkerLevel > 0 && _path.endProducer.WorkerLevel > 0; }
    void checkPrecursors() { _paths.CheckIfPrecursorsAreBuildForEndProducer(_path); }

    ProductionPathData& _path;
    const ProductionEfficiencyService& _efficiency;
    const ProductionChainPathService& _paths;
};

ProductionChainCreationService::ProductionChainCreationService(const ProducerTemplateRepository& templates,
                                                               const ProductionEfficiencyService& efficiency,
                                                               const ProductionChainPathService& paths)
    : _templates(templates), _efficiency(efficiency), _paths(paths) {}

ProductionChainCreationService::~ProductionChainCreationService() = default;

void ProductionChainCreationService::CreateProductionChainOf(TownData& town) {
    town.ProductionChain = std::make_shared<ProductionChainData>();
    for (ProducerData* producer : town.GetProducerDatas())
        createIncomingPathsOf(*producer);
    for (ProducerData* producer : town.GetProducerDatas())
        _efficiency.CalculateProducerEfficiency(*producer);
    const std::size_t first = _observers.size();
    for (const auto& path : town.ProductionChain->GetAllPathData())
        _observers.push_back(std::make_unique<PathObserver>(*path, _efficiency, _paths));
    for (std::size_t i = first; i < _observers.size(); ++i)
        _observers[i]->update();
}

void ProductionChainCreationService::createIncomingPathsOf(ProducerData& consumer) {
    const TownData& town = *consumer.DataParent;
    const ProducerTemplate& kind = *_templates.GetTemplateOfLocation(consumer.ProducerTypeID);
    const auto fail = [&](const char* fault) {
        throw std::logic_error(
            QString(fault).arg(enumName(consumer.ProducerTypeID), QString(town.LocationID)).toStdString());
    };
    for (ProductType input : kind.InputProducts) {
        ProducerData* supplier = town.GetProducerOf(input);
        if (!supplier) fail("There is no start producer for path with consumer %1 in town %2");
        if (supplies(consumer, *supplier)) fail("The producer %1 in town %2 would supply itself");
        town.ProductionChain->AddPath({input, kind.OutputProduct}, *supplier, consumer);
    }
}

/// Whether the other producer is the same one, or gets supplies from it directly or through others.
bool ProductionChainCreationService::supplies(const ProducerData& producer, const ProducerData& other) const {
    return &producer == &other ||
           std::ranges::any_of(_paths.GetProducerSuccessorsInProductionChain(producer),
                               [&](const ProducerData* successor) { return supplies(*successor, other); });
}

}
