#include "production/views/ProducerDetailsViewHandler.h"

#include "core/templates/TemplateRepositories.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "production/model/ProducerUpgradeService.h"
#include "production/views/SelectedProducer.h"
#include "state/towns/TownData.h"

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
    if (producer && suits(*producer))
        TownSelectedObjectDetailsViewModel::activatePanel();
    else
        deactivatePanel();
}

void ProducerDetailsViewHandler::bind(ProducerData& selected) {
    _following.clear();
    producer = &selected;
    described = templates->GetTemplateOfLocation(selected.ProducerTypeID);
    _nameKey = described ? described->NameLocalisationKey : QString();
    _producerType = int(selected.ProducerTypeID);
    emit producerChanged();
    addDataObserver();
    initProducerDataDependencies();
}

void ProducerDetailsViewHandler::addDataObserver() {
    follow(producer->OutputLevelUpgradePossible.subscribe([this] { showPrice(); }));
}

void ProducerDetailsViewHandler::initProducerDataDependencies() { showPrice(); }

void ProducerDetailsViewHandler::showPrice() {
    _price = format->FormatCurrency(producer->CurrentProducerCosts, true);
    _affordable = producer->OutputLevelUpgradePossible;
    emit priceChanged();
}

void ProducerDetailsViewHandler::buyOutputLevel() {
    if (!producer || upgrades->UpgradeOutputLevelOfProducer(*producer)) return;
    const double missing = producer->CurrentProducerCosts - townData->GetCurrency(SoftCurrency::Money);
    emit moneyMissing(format->FormatCurrency(missing, true));
}

}
