#include "production/views/ProducerOutlook.h"

#include "core/templates/TemplateRepositories.h"
#include "production/chains/ProductionChainData.h"
#include "production/chains/ProductionEfficiencyService.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "production/model/ProducerOutputCalculationService.h"
#include "production/views/SelectedProducer.h"
#include "production/views/SupplyQuality.h"
#include "state/ConfigService.h"
#include "state/towns/TownData.h"

#include <cmath>

namespace Quillmere {

void ProducerOutlook::Construct(TownData& town, const ProducerTemplateRepository& producers,
                                const ProductTemplates& products, const ConfigService& config,
                                const ProducerOutputCalculationService& outputs,
                                const ProductionEfficiencyService& efficiency,
                                const CurrencyFormattingService& format) {
    _town = &town;
    _producers = &producers;
    _products = &products;
    _config = &config;
    _outputs = &outputs;
    _efficiency = &efficiency;
    _format = &format;
}

/// The figures follow the levels and taps of the whole chain, so they are read anew in every frame of an open panel.
void ProducerOutlook::lateFrame(double) {
    const ProducerData* producer = selectedProducer(*_town);
    if (!producer || producer->OutputLevel < 1) return;
    const Figures now{_format->FormatCurrency(producer->TotalProductOutput()), needsOf(*producer),
                      upgradeGainOf(*producer), hireGainOf(*producer)};
    if (std::exchange(_shown, now) != now) emit changed();
}

QVariantList ProducerOutlook::needs() const {
    QVariantList list;
    for (const ProductNeed& need : _shown.needs)
        list << QVariant::fromValue(need);
    return list;
}

std::vector<ProductNeed> ProducerOutlook::needsOf(const ProducerData& producer) const {
    const ProducerTemplate& described = *_producers->GetTemplateOfLocation(producer.ProducerTypeID);
    std::vector<ProductNeed> needs;
    for (const ProductType input : described.InputProducts)
        if (const ProductionPathData* path = _town->ProductionChain->GetPath({input, described.OutputProduct}))
            needs.push_back(needAlong(*path));
    return needs;
}

ProductNeed ProducerOutlook::needAlong(const ProductionPathData& path) const {
    const ProductTemplate& product = _products->Templates.at(path.Products.InputProduct);
    const double needed = path.endProducer.GetRequestAmountOf(path.Products.InputProduct);
    const double share = std::min(1.f, path.TotalEfficiency());
    const bool isShort = share < 0.995;
    return {.icon = product.ProductIcon,
            .productKey = product.NameLocalisationKey,
            .supplierKey = _producers->GetTemplateOfLocation(path.startProducer.ProducerTypeID)->NameLocalisationKey,
            .arriving = _format->FormatCurrency(isShort ? needed * share : needed),
            .needed = _format->FormatCurrency(needed),
            .quality = supplyQuality(share),
            .adviceKey = !isShort                              ? "producer.supplier"
                         : path.startProducer.WorkerLevel == 0 ? "producer.supplier.hire"
                                                               : "producer.supplier.upgrade"};
}

QString ProducerOutlook::upgradeGainOf(const ProducerData& producer) const {
    const int next = producer.OutputLevel + 1;
    const float efficiency = _efficiency->EfficiencyAtOutputLevel(producer, next);
    const double gain = _outputs->CalculateMoneyPerTick(producer, next, efficiency) - producer.ConstantMoneyPerTick();
    return gain < 1 ? QString() : _format->FormatCurrency(gain, true);
}

QString ProducerOutlook::hireGainOf(const ProducerData& producer) const {
    const int level = producer.WorkerLevel;
    const double now = _config->ProducerLabourProduced(producer, level);
    if (level == 0 || now <= 0) return {};
    return QString::number(std::round(100 * (_config->ProducerLabourProduced(producer, level + 1) / now - 1)));
}

}
