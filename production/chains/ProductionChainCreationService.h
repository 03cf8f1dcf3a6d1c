#pragma once

#include <memory>
#include <vector>

namespace Quillmere {

class ProducerData;
class ProducerTemplateRepository;
class ProductionChainPathService;
class ProductionEfficiencyService;
class TownData;

/// Links the producers of a town by paths, and keeps the deliveries on these paths up to date.
class ProductionChainCreationService {
public:
    ProductionChainCreationService(const ProducerTemplateRepository& templates,
                                   const ProductionEfficiencyService& efficiency,
                                   const ProductionChainPathService& paths);
    ~ProductionChainCreationService();

    /// Throws when a producer has no supplier, or would supply itself.
    void CreateProductionChainOf(TownData& town);

private:
    class PathObserver;

    void createIncomingPathsOf(ProducerData& consumer);
    bool supplies(const ProducerData& producer, const ProducerData& other) const;

    const ProducerTemplateRepository& _templates;
    const ProductionEfficiencyService& _efficiency;
    const ProductionChainPathService& _paths;
    std::vector<std::unique_ptr<PathObserver>> _observers;
};

}
