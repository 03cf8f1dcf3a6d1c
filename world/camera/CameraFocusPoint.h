#pragma once

#include "engine/scene/Component.h"
#include "world/camera/CameraFocusPointID.h"
#include "world/camera/CameraService.h"

#include <QEasingCurve>
#include <QHash>

namespace Quillmere {

class CameraFocusPoint;

struct CameraFocusParameter {
    float ZoomTime = 0; ///< seconds
    float ScrollTime = 0;
    QEasingCurve ZoomEaseMode = QEasingCurve::OutSine;
    QEasingCurve ScrollEaseMode = QEasingCurve::OutSine;
};

/// The focus points of the open town by their id. They register themselves, and nothing of them is saved.
class CameraFocusPointsRepository {
public:
    /// None when the town has no such point.
    CameraFocusPoint* Find(CameraFocusPointID id) const { return _points.value(id); }

private:
    friend class CameraFocusPoint;
    QHash<CameraFocusPointID, CameraFocusPoint*> _points;
};

/// Makes the node that it stands on a place that the camera can be sent to by name.
class CameraFocusPoint : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::CameraFocusPointID iD MEMBER _iD)
    Q_PROPERTY(float zoomPosition MEMBER _zoomPosition)
public:
    void Construct(CameraHandler& cameraHandler, CameraFocusPointsRepository& focusPointsRepository);

    void Focus(const CameraFocusParameter& parameters);

protected:
    INJECT(CameraFocusPoint)
    void tornDown() override;

private:
    CameraHandler* _cameraHandler = nullptr;
    CameraFocusPointsRepository* _focusPointsRepository = nullptr;
    CameraFocusPointID _iD = CameraFocusPointID::Producer;
    float _zoomPosition = 0.5f;
};

}
