#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

struct ProducerTemplates;
struct ProductTemplates;

/// The product of a kind of producer, for looks: `ProducerProduct { id: product; producerType: details.producerType }`.
/// Icon and names are empty for a kind without a template.
class ProducerProduct : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int producerType MEMBER _producerType NOTIFY producerTypeChanged)
    Q_PROPERTY(QString icon MEMBER _icon NOTIFY changed)
    Q_PROPERTY(QString nameKey MEMBER _nameKey NOTIFY changed)
    Q_PROPERTY(QString producerNameKey MEMBER _producerNameKey NOTIFY changed)
public:
    ProducerProduct();
    void Construct(const ProducerTemplates& producers, const ProductTemplates& products);

signals:
    void producerTypeChanged();
    void changed();

protected:
    INJECT(ProducerProduct)

private:
    void show();

    const ProducerTemplates* _producers = nullptr;
    const ProductTemplates* _products = nullptr;
    int _producerType = 0;
    QString _icon;
    QString _nameKey;
    QString _producerNameKey;
};

}
