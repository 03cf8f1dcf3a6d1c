#include "world/selection/BuildingViewModel.h"

#include "core/conditions/UnlockConditionsTemplateRepository.h"
#include "engine/world/Axes.h"
#include "state/towns/TownData.h"
#include "ui/sound/SoundService.h"
#include "world/camera/TownViewCameraHandler.h"

namespace Quillmere {

void BuildingViewModel::started() {
    town().ObjectSelectionData->PropertyChanged.add(*this, [this](auto&&...) { onSelectionChanged(); });
    initSelection();
}

void BuildingViewModel::tornDown() {
    _services->blocking.RemoveBlockable(selectionBlockableID());
    _services->blocking.RemoveBlockable(deselectionBlockableID());
    // The record keeps the id of the selected building for the next visit.
    ObjectSelectionData& selection = *town().ObjectSelectionData;
    if (_services->selection.IsSelected(*this, selection)) selection.SelectedObject = nullptr;
}

bool BuildingViewModel::IsSelectable() const {
    return !_services->blocking.IsBlockableIDBlocked(selectionBlockableID());
}

bool BuildingViewModel::IsDeselectable() const {
    return !_services->blocking.IsBlockableIDBlocked(deselectionBlockableID());
}

/// The building that was selected when the player left the town is selected
/// again.
void BuildingViewModel::initSelection() {
    ObjectSelectionData& selection = *town().ObjectSelectionData;
    if (selection.SelectedObjectSelectableID.isEmpty()) return;
    selection.PlaySelectionSound = true;
    if (selection.SelectedObjectSelectableID != GetSelectableID()) return;
    selection.FocusBuilding = true;
    selection.PlaySelectionSound = false;
    _services->selection.Select(this, selection, false);
}

void BuildingViewModel::onSelectionChanged() {
    const ObjectSelectionData& selection = *town().ObjectSelectionData;
    _selected = _services->selection.IsSelected(*this, selection);
    emit selectedChanged();
    if (!_selected || !selection.FocusBuilding) return;
    emit tap();
    if (_services->unlockConditions.isOpen(UnlockConditionType::ProducerFocusOnSelection)) MoveCameraToViewModel();
}

void BuildingViewModel::OnSelection() {
    if (town().ObjectSelectionData->PlaySelectionSound) _services->sound.PlayInstancedSound(ClickClip());
}

QVector3D BuildingViewModel::worldPosition() const { return worldPositionOf(*object()); }

void BuildingViewModel::MoveCameraToViewModel(float seconds, const QEasingCurve& ease) {
    _services->camera.FocusOn(worldPosition(), seconds, ease);
}

void BuildingViewModel::ZoomCameraToViewModel(float seconds, const QEasingCurve& ease) {
    _services->camera.ZoomTo(zoomFocusValue, seconds, ease);
}

}
