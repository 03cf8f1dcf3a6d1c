#include "world/selection/TownObjectSelectionHandler.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "production/chains/ProductionChainPathService.h"
#include "state/towns/TownData.h"
#include "ui/back/BackActionService.h"
#include "world/input/InputHandler.h"
#include "world/producers/ProducerViewModel.h"
#include "world/selection/BuildingViewModelHandler.h"

namespace Quillmere {

TownObjectSelectionHandler::TownObjectSelectionHandler(InputHandler& input, ObjectSelectionService& selection,
                                                       TownData& town, MessagingService& messages,
                                                       ProductionChainPathService& paths,
                                                       BuildingViewModelHandler& buildings,
                                                       BackActionService& backActions)
    : _input(input),
      _selection(selection),
      _town(town),
      _messages(messages),
      _paths(paths),
      _buildings(buildings),
      _backActions(backActions) {}

void TownObjectSelectionHandler::Initialize() {
    _input.addObserver(InputHandler::ObservableOptions::ObjectSelected, this,
                       &TownObjectSelectionHandler::onObjectSelected);
    _town.ObjectSelectionData->PropertyChanged.add(*this, [this](auto&&...) { onSelectionChanged(); });
}

void TownObjectSelectionHandler::onObjectSelected() {
    ObjectSelectionData& selection = *_town.ObjectSelectionData;
    auto* tapped = findOn<ISelectableObject>(_input.SelectedSceneObject());
    if (!tapped || _selection.IsSelected(*tapped, selection)) return selectDefault();
    selection.FocusBuilding = true;
    selection.PlaySelectionSound = true;
    _selection.Select(tapped, selection, true);
}

void TownObjectSelectionHandler::selectDefault() {
    ObjectSelectionData& selection = *_town.ObjectSelectionData;
    selection.FocusBuilding = false;
    selection.PlaySelectionSound = false;
    _selection.Select(_town.TownHallUnlocked ? _buildings.TownHallViewModel : nullptr, selection, true);
}

void TownObjectSelectionHandler::onSelectionChanged() {
    _paths.ResetPathVisibility(_town);
    auto* producer = dynamic_cast<ProducerViewModel*>(_town.ObjectSelectionData->SelectedObject.get());
    _messages.Broadcast(ProducerEvents::ProducerSelectionChange, static_cast<ISelectableObject*>(producer), _town);
    if (producer) _paths.ShowProductionPathsOf(producer->Data());
    offerWayBack();
}

void TownObjectSelectionHandler::goBack() {
    selectDefault();
    // A lesson may have kept the building selected.
    offerWayBack();
}

void TownObjectSelectionHandler::offerWayBack() {
    const ISelectableObject* selected = _town.ObjectSelectionData->SelectedObject;
    const bool isWanted = selected && selected != _buildings.TownHallViewModel;
    const bool isOffered = _backActions.HasBackActionRegisted({this, &TownObjectSelectionHandler::goBack});
    if (isWanted && !isOffered) _backActions.AddBackAction(this, &TownObjectSelectionHandler::goBack);
    if (isOffered && !isWanted) _backActions.RemoveBackAction(this, &TownObjectSelectionHandler::goBack);
}

}
