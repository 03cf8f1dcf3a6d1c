#pragma once

#include "core/kinds/ProducerType.h"
#include "core/kinds/ProductType.h"
#include "engine/data/Describe.h"
#include "engine/data/OrderedMap.h"

namespace Quillmere {

struct ProducerTemplate {
    QString NameLocalisationKey = "_producer";
    /// The products that the producer consumes, two at most.
    std::vector<ProductType> InputProducts;
    ProductType OutputProduct = ProductType::Wheat;
    QString BluePrintId;
    /// The kind of producer whose finished blueprint boosts this one.
    ProducerType BluePrintType = ProducerType::Undefined;
    QString SelectionSound;

    DESCRIBE(NameLocalisationKey, InputProducts, OutputProduct, BluePrintId, BluePrintType, SelectionSound)
};

struct ProductTemplate {
    QString ProductIcon;
    QString NameLocalisationKey = "_product";

    DESCRIBE(ProductIcon, NameLocalisationKey)
};

struct ProducerTemplates {
    OrderedMap<ProducerType, ProducerTemplate> Templates;
};

struct ProductTemplates {
    OrderedMap<ProductType, ProductTemplate> Templates;
};

}
