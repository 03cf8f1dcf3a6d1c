#include "world/camera/CameraFocusPoint.h"

#include "engine/world/Axes.h"

namespace Quillmere {

void CameraFocusPoint::Construct(CameraHandler& cameraHandler, CameraFocusPointsRepository& focusPointsRepository) {
    _cameraHandler = &cameraHandler;
    _focusPointsRepository = &focusPointsRepository;
    focusPointsRepository._points.insert(_iD, this);
}

void CameraFocusPoint::tornDown() { _focusPointsRepository->_points.remove(_iD); }

void CameraFocusPoint::Focus(const CameraFocusParameter& parameters) {
    _cameraHandler->MoveTo(worldPositionOf(*object()), parameters.ScrollTime, parameters.ScrollEaseMode);
    _cameraHandler->ZoomTo(_zoomPosition, parameters.ZoomTime, parameters.ZoomEaseMode);
}

}
