#include "production/chains/ProductionEfficiencyService.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "core/templates/TemplateRepositories.h"
#include "production/chains/ProductionChainData.h"
#include "state/ConfigService.h"
#include "state/towns/ProducerData.h"
#include "state/towns/TownData.h"

#include <algorithm>

namespace Quillmere {
namespace {

/// The ratio of a supply to the requested amount, bounded to stay finite.
float coverage(double supply, double requested) {
    return requested > 0 ? float(std::clamp(supply / requested, 0., 1e30)) : 0;
}

double requestsFor(ProductType product, const ProductionChainData& chain) {
    double requested = 0;
    for (const ProductionPathData* path : chain.GetPathsOf(product))
        requested += path->endProducer.GetRequestAmountOf(product);
    return requested;
}

}

void ProductionEfficiencyService::CalculateProducerEfficiency(ProducerData& data) const {
    const ProductionChainData* chain = data.DataParent->ProductionChain.get();
    if (!chain) return;
    const ProducerTemplate& producer = *_templates.GetTemplateOfLocation(data.ProducerTypeID);
    float constant = 0;
    float temporary = 0;
    int count = 0;
    for (ProductType input : producer.InputProducts) {
        const ProductionPathData* path = chain->GetPath({input, producer.OutputProduct});
        if (!path) continue;
        constant += path->Efficiency();
        temporary += path->TempEfficiency();
        ++count;
    }
    if (count > 0)
        data.SetProductionEfficiency(constant / count, temporary / count);
    else
        data.SetProductionEfficiency(1, 0);
    _messages.Broadcast(ProducerEvents::ProducerEfficiency, data);
}

float ProductionEfficiencyService::EfficiencyAtOutputLevel(const ProducerData& data, int outputLevel) const {
    const ProductionChainData& chain = *data.DataParent->ProductionChain;
    const ProducerTemplate& producer = *_templates.GetTemplateOfLocation(data.ProducerTypeID);
    const auto& inputs = producer.InputProducts;
    float sum = 0;
    int count = 0;
    for (std::size_t i = 0; i < inputs.size(); ++i) {
        const ProductionPathData* path = chain.GetPath({inputs[i], producer.OutputProduct});
        if (!path) continue;
        const double request = i == 0   ? _config.ProducerInputA(data, outputLevel)
                               : i == 1 ? _config.ProducerInputB(data, outputLevel)
                                        : 0;
        const double requestedByOthers = requestsFor(inputs[i], chain) - data.GetRequestAmountOf(inputs[i]);
        const Delivery delivery = deliver(path->startProducer, requestedByOthers + request);
        sum += delivery.constant + delivery.byTapping;
        ++count;
    }
    return count > 0 ? sum / count : 1;
}

void ProductionEfficiencyService::CalculateOutputDistributionOfProducerAlongPaths(const ProducerData& data) const {
    const ProductionChainData& chain = *data.DataParent->ProductionChain;
    const ProductType product = _templates.GetTemplateOfLocation(data.ProducerTypeID)->OutputProduct;
    const Delivery delivery = deliver(data, requestsFor(product, chain));
    for (ProductionPathData* path : chain.GetPathsOf(product))
        path->SetEfficiency(delivery.constant, delivery.byTapping);
}

ProductionEfficiencyService::Delivery ProductionEfficiencyService::deliver(const ProducerData& supplier,
                                                                           double requested) const {
    // A supplier without workers delivers only what it makes by tapping.
    const float constant = supplier.WorkerLevel > 0 ? coverage(supplier.ProductOutput(), requested) : 0;
    const float temporary = coverage(supplier.TempProductOutput(), requested);
    const float total = constant + temporary;
    const float fitting = total > 1 ? 1 / total : 1;
    const float least = _config.ProductionMinimalEfficiency();
    return {std::max(least, std::clamp(constant * fitting, 0.f, 1.f)), std::clamp(temporary * fitting, 0.f, 1.f)};
}

}
