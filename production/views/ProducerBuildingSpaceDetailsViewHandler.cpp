#include "production/views/ProducerBuildingSpaceDetailsViewHandler.h"

#include "core/templates/TemplateRepositories.h"
#include "production/chains/ProductionChainPathService.h"
#include "state/towns/TownData.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

void ProducerBuildingSpaceDetailsViewHandler::Construct(TownData& town, const ObjectSelectionService& selection,
                                                        const ProducerTemplateRepository& producerTemplates,
                                                        const ProducerUpgradeService& producerUpgrades,
                                                        const CurrencyFormattingService& formatting,
                                                        const ProductionChainPathService& paths,
                                                        PopupCreationService& popups, PopupHandler& popupHandler) {
    watchProducers(town, selection, producerTemplates, producerUpgrades, formatting);
    _paths = &paths;
    _popups = &popups;
    _popupHandler = &popupHandler;
}

bool ProducerBuildingSpaceDetailsViewHandler::suits(const ProducerData& data) const { return data.OutputLevel <= 0; }

void ProducerBuildingSpaceDetailsViewHandler::addDataObserver() {
    follow(producer->OutputLevel.subscribe([this] { onOutputLevelChange(); }));
}

void ProducerBuildingSpaceDetailsViewHandler::onOutputLevelChange() {
    if (isTargetObjectSelected()) activatePanel();
}

void ProducerBuildingSpaceDetailsViewHandler::build() {
    if (!isDisplayed()) return;
    if (producer->PrecursorProducersAreBuilt)
        buyOutputLevel();
    else
        showWhatToBuildFirst();
}

void ProducerBuildingSpaceDetailsViewHandler::showWhatToBuildFirst() const {
    QStringList names;
    for (const ProducerData* supplier : _paths->GetProducerPrecursorsInProductionChain(*producer))
        if (supplier->OutputLevel == 0)
            if (const auto* missing = templates->GetTemplateOfLocation(supplier->ProducerTypeID))
                names << missing->NameLocalisationKey;
    _popupHandler->RequestDisplayPopup(_popups->CreateBuildProducerFirstPopup(names));
}

}
