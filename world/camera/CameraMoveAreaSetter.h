#pragma once

#include "engine/scene/Component.h"
#include "world/camera/CameraMoveArea.h"
#include "world/camera/ViewCameraHandler.h"

#include <optional>

namespace Quillmere {

/// Sets the area in which the camera of a view may move.
class CameraMoveAreaSetter : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QVector3D center MEMBER _center)
    Q_PROPERTY(QVector3D direction MEMBER _direction)
    Q_PROPERTY(QPointF size MEMBER _size)
    /// The point to which the camera glides at the first visit, if that is not the middle.
    Q_PROPERTY(QVector3D start MEMBER _start)
    /// The zoom there; negative to leave it as it is.
    Q_PROPERTY(float startZoom MEMBER _startZoom)
public:
    void Construct(ViewCameraHandler& camera) { _camera = &camera; }

    /// Shows the town as at the first visit.
    Q_INVOKABLE void showStart();

protected:
    INJECT(CameraMoveAreaSetter)
    void created() override;
    void started() override;
    void tornDown() override { _camera->SetMoveArea(nullptr); }

private:
    ViewCameraHandler* _camera = nullptr;
    QVector3D _center;
    QVector3D _direction{0, 0, 1};
    QPointF _size{300, 300};
    QVector3D _start;
    float _startZoom = -1;
    std::optional<CameraRectangularMoveArea> _area;
};

}
