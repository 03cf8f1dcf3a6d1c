#include "production/chains/ProductionChainData.h"

#include "engine/data/EnumNames.h"

#include <stdexcept>

namespace Quillmere {

void ProductionPathData::SetEfficiency(float constant, float temporary) {
    const float before = TotalEfficiency();
    _efficiency = constant;
    _tempEfficiency = temporary;
    if (TotalEfficiency() != before) notifyObservers(ObservableOptions::Efficiency);
}

ProductionPathData& ProductionChainData::AddPath(PathProductPair products, ProducerData& start, ProducerData& end) {
    if (GetPath(products))
        throw std::logic_error(("There already is a path from " + enumName(products.InputProduct) + " to " +
                                enumName(products.OutputProduct))
                                   .toStdString());
    ProductionPathData& path = *_paths.emplace_back(std::make_unique<ProductionPathData>(products, start, end));
    _byProduct[products.InputProduct].push_back(&path);
    notifyObservers(ObservableOptions::ProductPairPathAdded);
    return path;
}

ProductionPathData* ProductionChainData::GetPath(PathProductPair products) const {
    for (ProductionPathData* path : GetPathsOf(products.InputProduct))
        if (path->Products == products) return path;
    return nullptr;
}

const ProductionChainData::Paths& ProductionChainData::GetPathsOf(ProductType product) const {
    static const Paths none;
    const Paths* paths = _byProduct.find(product);
    return paths ? *paths : none;
}

}
