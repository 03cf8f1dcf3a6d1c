#include "production/views/ProducerProduct.h"

#include "core/templates/ProducerTemplates.h"

namespace Quillmere {

ProducerProduct::ProducerProduct() {
    connect(this, &ProducerProduct::producerTypeChanged, this, &ProducerProduct::show);
}

void ProducerProduct::Construct(const ProducerTemplates& producers, const ProductTemplates& products) {
    _producers = &producers;
    _products = &products;
    show();
}

void ProducerProduct::show() {
    if (!_producers) return;
    const ProducerTemplate* producer = _producers->Templates.find(ProducerType(_producerType));
    const ProductTemplate* product = producer ? _products->Templates.find(producer->OutputProduct) : nullptr;
    _icon = product ? product->ProductIcon : QString();
    _nameKey = product ? product->NameLocalisationKey : QString();
    _producerNameKey = producer ? producer->NameLocalisationKey : QString();
    emit changed();
}

}
