#include "progression/tutorial/TutorialCamera.h"

#include "state/towns/TownData.h"
#include "world/producers/ProducerViewModel.h"

namespace Quillmere {

void TutorialCamera::Focus(const FocusProducer& producer) const {
    ProducerViewModel* building = _buildings.GetViewModelForLocationID(producer._producerType);
    if (!building) return;
    building->MoveCameraToViewModel(producer._moveTime);
    building->ZoomCameraToViewModel(producer._zoomTime, QEasingCurve::OutSine);
}

void TutorialCamera::FocusTownHall(float zoomTime) const {
    if (!_buildings.TownHallViewModel) return;
    _buildings.TownHallViewModel->MoveCameraToViewModel();
    _buildings.TownHallViewModel->ZoomCameraToViewModel(zoomTime, QEasingCurve::OutSine);
}

void TutorialCamera::Focus(CameraFocusPointID point, const CameraFocusParameter& way) const {
    if (CameraFocusPoint* found = _points.Find(point)) found->Focus(way);
}

void TutorialCamera::deselect(TownData& town) const { _selection.Select(nullptr, *town.ObjectSelectionData, false); }

}
