#include "production/views/ProducerDetailsViewHandler.h"

#include "core/templates/TemplateRepositories.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "production/model/ProducerUpgradeService.h"
#include "production/views/SelectedProducer.h"
#include "state/towns/TownData.h"

#include <cmath>

namespace Quillmere {

void ProducerDetailsViewHandler::watchProducers(TownData& town, const ObjectSelectionService& selection,
                                                const ProducerTemplateRepository& producerTemplates,
                                                const ProducerUpgradeService& producerUpgrades,
                                                const CurrencyFormattingService& formatting) {
    watchSelection(town, selection);
    templates = &producerTemplates;
    upgrades = &producerUpgrades;
    format = &formatting;
}

bool ProducerDetailsViewHandler::isTargetObjectSelected() const { return selectedProducer(*townData); }

void ProducerDetailsViewHandler::activatePanel() {
    ProducerData* selected = selectedProducer(*townData);
    if (selected && selected != producer) bind(*selected);
    if (!producer || !suits(*producer)) return deactivatePanel();
    initProducerDataDependencies();
    TownSelectedObjectDetailsViewModel::activatePanel();
}

void ProducerDetailsViewHandler::bind(ProducerData& selected) {
    _following.clear();
    producer = &selected;
    described = templates->GetTemplateOfLocation(selected.ProducerTypeID);
    addDataObserver();
}

void ProducerDetailsViewHandler::initProducerDataDependencies() {
    _nameKey = described ? described->NameLocalisationKey : QString();
    _producerType = int(producer->ProducerTypeID);
    emit producerChanged();
    showPrice();
}

/// The price is read once a frame, for a purchase changes it and the town's money before the panel knows that it has to
/// leave.
void ProducerDetailsViewHandler::lateFrame(double) {
    if (isDisplayed()) showPrice();
}

void ProducerDetailsViewHandler::showPrice() {
    const std::pair now(format->FormatCurrency(producer->CurrentProducerCosts, true),
                        producer->OutputLevelUpgradePossible.get());
    if (now == std::pair(_price, _affordable)) return;
    std::tie(_price, _affordable) = now;
    emit priceChanged();
}

void ProducerDetailsViewHandler::buyOutputLevel() {
    if (!isDisplayed() || upgrades->UpgradeOutputLevelOfProducer(*producer)) return;
    const double missing = producer->CurrentProducerCosts - townData->GetCurrency(SoftCurrency::Money);
    emit moneyMissing(format->FormatCurrency(std::ceil(missing), true));
}

}
