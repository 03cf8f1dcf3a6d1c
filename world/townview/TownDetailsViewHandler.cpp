#include "world/townview/TownDetailsViewHandler.h"

#include "engine/data/EnumNames.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "state/towns/TownData.h"
#include "world/selection/BuildingViewModel.h"
#include "world/selection/BuildingViewModelHandler.h"
#include "world/selection/SelectableID.h"

namespace Quillmere {

using Options = TownData::ObservableOptions;

void TownDetailsViewHandler::Construct(TownData& town, const ObjectSelectionService& selection,
                                       const BuildingViewModelHandler& buildings) {
    watchSelection(town, selection);
    _buildings = &buildings;
}

void TownDetailsViewHandler::started() {
    TownSelectedObjectDetailsViewModel::started();
    townData->TownHallUnlocked.observe(this, &TownDetailsViewHandler::onUnlockedChange);
    onUnlockedChange();
}

bool TownDetailsViewHandler::isTargetObjectSelected() const { return !townData->ObjectSelectionData->SelectedObject; }

void TownDetailsViewHandler::onUnlockedChange() {
    _townHallUnlocked = townData->TownHallUnlocked;
    emit townHallUnlockedChanged();
}

void TownDetailsViewHandler::selectTownHall() {
    BuildingViewModel* townHall = _buildings->TownHallViewModel;
    if (!townHall) return;
    ObjectSelectionData& selection = *townData->ObjectSelectionData;
    selection.PlaySelectionSound = true;
    selection.FocusBuilding = true;
    selectionService->Select(townHall, selection, true);
    townHall->ZoomCameraToViewModel(1, QEasingCurve::OutSine);
    townHall->MoveCameraToViewModel();
}

void TownHallDetailsViewHandler::Construct(TownData& town, const ObjectSelectionService& selection,
                                           const CurrencyFormattingService& format) {
    watchSelection(town, selection);
    _format = &format;
}

bool TownHallDetailsViewHandler::isTargetObjectSelected() const {
    const ISelectableObject* selected = townData->ObjectSelectionData->SelectedObject;
    return selected && selected->GetSelectableID() == enumName(SelectableID::TownHall);
}

void TownHallDetailsViewHandler::activatePanel() {
    showIncome();
    TownSelectedObjectDetailsViewModel::activatePanel();
}

/// The rates are updated in every frame, for they change without an event.
void TownHallDetailsViewHandler::lateFrame(double) {
    if (!isDisplayed()) return;
    if (_money != townData->MoneyProductionPerSecond || _glory != townData->GloryProductionPerSecond) showIncome();
}

void TownHallDetailsViewHandler::showIncome() {
    _money = townData->MoneyProductionPerSecond;
    _glory = townData->GloryProductionPerSecond;
    _moneyPerSecond = _format->FormatCurrency(_money);
    _gloryPerSecond = _format->FormatCurrency(_glory);
    emit incomeChanged();
}

void WorkerBuildingDetailsViewHandler::Construct(TownData& town, const ObjectSelectionService& selection,
                                                 const CurrencyFormattingService& format) {
    watchSelection(town, selection);
    _format = &format;
}

void WorkerBuildingDetailsViewHandler::started() {
    TownSelectedObjectDetailsViewModel::started();
    for (const QString& option : {Options::WorkerAdded, Options::WorkerSpent})
        townData->addObserver(option, this, &WorkerBuildingDetailsViewHandler::countWorkers);
    // Workers leave the town's stock before they are added to their producer, so the producers are observed.
    for (ProducerData* producer : townData->GetProducerDatas())
        producer->WorkersSpent.observe(this, &WorkerBuildingDetailsViewHandler::countWorkers);
    countWorkers();
    townData->TownHallUnlocked.observe(this, &WorkerBuildingDetailsViewHandler::onUnlockedChange);
    onUnlockedChange();
}

void WorkerBuildingDetailsViewHandler::onUnlockedChange() {
    _townHallUnlocked = townData->TownHallUnlocked;
    emit townHallUnlockedChanged();
}

bool WorkerBuildingDetailsViewHandler::isTargetObjectSelected() const {
    const ISelectableObject* selected = townData->ObjectSelectionData->SelectedObject;
    return selected && selected->GetSelectableID().contains(enumName(SelectableID::WorkerBuilding));
}

void WorkerBuildingDetailsViewHandler::countWorkers() {
    double assigned = 0;
    for (const ProducerData* producer : townData->GetProducerDatas())
        assigned += producer->WorkersSpent;
    _assigned = _format->FormatCurrency(assigned);
    _total = _format->FormatCurrency(assigned + townData->GetCurrency(SoftCurrency::Worker));
    emit workersChanged();
}

}
