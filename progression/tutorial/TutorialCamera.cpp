/*
 * Moves the camera to places of the open town and clears a town's selection. Each target is looked
 * up at the moment of the call, and a missing one ends the call without effect. The camera calls
 * leave the selection alone, so a panel in the way has to be closed with deselect.
 */
#include "progression/tutorial/TutorialCamera.h"

#include "state/towns/TownData.h"
#include "world/producers/ProducerViewModel.h"

namespace Quillmere {

void TutorialCamera::Focus(const FocusProducer& producer) const {
    ProducerViewModel* building = _buildings.GetViewModelForLocationID(producer._producerType);
    if (!building) return;
    building->ZoomCameraToViewModel(producer._zoomTime, QEasingCurve::OutSine);
    building->MoveCameraToViewModel(producer._moveTime);
}

void TutorialCamera::FocusTownHall(float zoomTime) const {
    if (!_buildings.TownHallViewModel) return;
    _buildings.TownHallViewModel->ZoomCameraToViewModel(zoomTime, QEasingCurve::OutSine);
    _buildings.TownHallViewModel->MoveCameraToViewModel();
}

void TutorialCamera::Focus(CameraFocusPointID point, const CameraFocusParameter& way) const {
    if (CameraFocusPoint* found = _points.Find(point)) found->Focus(way);
}

// Selecting null in the town's own selection data is what clears the selection.
void TutorialCamera::deselect(TownData& town) const { _selection.Select(nullptr, *town.ObjectSelectionData, false); }

}
