#pragma once

#include "core/kinds/ProductType.h"
#include "core/observable/Observable.h"
#include "engine/data/OrderedMap.h"

#include <memory>
#include <vector>

namespace Quillmere {

class ProducerData;

/// Names a path within its town, which has one producer of each product.
struct PathProductPair {
    ProductType InputProduct = ProductType::Wheat;
    ProductType OutputProduct = ProductType::Wheat;

    bool operator==(const PathProductPair&) const = default;
};

/// The way of a product from its producer to one that needs it.
class ProductionPathData : public ObservableObject {
public:
    struct ObservableOptions {
        static inline const QString PathEnabled = QStringLiteral("pathEnabled");
        static inline const QString Efficiency = QStringLiteral("efficiency");
        static inline const QString IsPermanentlyVisible = QStringLiteral("IsPermanentlyVisible");
    };

    ProductionPathData(PathProductPair products, ProducerData& start, ProducerData& end)
        : Products(products), startProducer(start), endProducer(end) {
        AddObservableOption(ObservableOptions::Efficiency);
    }

    const PathProductPair Products;
    ProducerData& startProducer;
    ProducerData& endProducer;

    /// Both producers have workers.
    Observable<bool> PathEnabled{this, ObservableOptions::PathEnabled};
    /// Whether one of its producers is selected, so that the path stays visible.
    Observable<bool> IsPermanentlyVisible{this, ObservableOptions::IsPermanentlyVisible};

    /// The share of the requested amount that is delivered, without tapping and by tapping.
    float Efficiency() const { return _efficiency; }
    float TempEfficiency() const { return _tempEfficiency; }
    float TotalEfficiency() const { return _efficiency + _tempEfficiency; }
    void SetEfficiency(float constant, float temporary);

private:
    float _efficiency = 0;
    float _tempEfficiency = 0;
};

/// All paths of a town. Built at every start, never saved.
class ProductionChainData : public ObservableObject {
public:
    struct ObservableOptions {
        static inline const QString ProductPairPathAdded = QStringLiteral("productPairPathAdded");
    };

    ProductionChainData() { AddObservableOption(ObservableOptions::ProductPairPathAdded); }

    using Paths = std::vector<ProductionPathData*>;

    /// Throws when there is such a path already.
    ProductionPathData& AddPath(PathProductPair products, ProducerData& start, ProducerData& end);

    /// None when the town has no such path.
    ProductionPathData* GetPath(PathProductPair products) const;
    /// The producers that deliver the product, in the order in which they were added.
    const Paths& GetPathsOf(ProductType product) const;
    const std::vector<std::unique_ptr<ProductionPathData>>& GetAllPathData() const { return _paths; }

private:
    std::vector<std::unique_ptr<ProductionPathData>> _paths;
    OrderedMap<ProductType, Paths> _byProduct;
};

}
