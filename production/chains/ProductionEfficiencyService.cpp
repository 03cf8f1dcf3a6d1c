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

/// How often a supply covers what is requested. Far too much is as good as enough.
float coverage(double supply, double requested) {
    return requested > 0 ? float(std::clamp(supply / requested, 0., 1e30)) : 0;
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
    _messager.Broadcast(ProducerEvents::ProducerEfficiency, data);
}

void ProductionEfficiencyService::CalculateOutputDistributionOfProducerAlongPaths(const ProducerData& data) const {
    const ProductType product = _templates.GetTemplateOfLocation(data.ProducerTypeID)->OutputProduct;
    const auto& paths = data.DataParent->ProductionChain->GetPathsOf(product);
    double requested = 0;
    for (const ProductionPathData* path : paths)
        requested += path->endProducer.GetRequestAmountOf(product);

    // Without workers only what the player taps out of it is delivered.
    const float constant = data.WorkerLevel > 0 ? coverage(data.ProductOutput(), requested) : 0;
    const float temporary = coverage(data.TempProductOutput(), requested);
    const float total = constant + temporary;
    const float fitting = total > 1 ? 1 / total : 1;
    const float least = _config.ProductionMinimalEfficiency();
    for (ProductionPathData* path : paths)
        path->SetEfficiency(std::max(least, std::clamp(constant * fitting, 0.f, 1.f)),
                            std::clamp(temporary * fitting, 0.f, 1.f));
}

}
