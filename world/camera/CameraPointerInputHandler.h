#pragma once

#include "core/observable/Observable.h"
#include "engine/world/Ray.h"

#include <QVector2D>

namespace Quillmere {

class Camera;

/// Turns the input of mouse and fingers into movements of the camera: the ground stays under the finger that drags it,
/// and glides on for a moment after it was released.
class CameraPointerInputHandler : public ObservableObject, public Listener {
public:
    struct ObservableOptions {
        static inline const QString Zooming = QStringLiteral("zooming");
        static inline const QString ZoomDelta = QStringLiteral("zoomDelta");
        static inline const QString IsDragTargetDelta = QStringLiteral("dragTargetDelta");
        static inline const QString Dragging = QStringLiteral("dragging");
    };
    struct Settings {
        bool CameraDragEnabled = true;
        bool InertinaEnabled = true;
        float InertinaFactor = 0.9f;           ///< the factor on the glide's speed in each frame
        float InertinaMagnitudeBorder = 0.01f; ///< the speed at which the glide ends
        QVector3D PositionVector{0, 0, 0};     ///< three points of the plane that is dragged
        QVector3D DirectionVector1{0, 0, 1};
        QVector3D DirectionVector2{-1, 0, 0};
    };

    /// The settings of zooming for one input device.
    struct ZoomSettings {
        float ZoomFactor = 2;        ///< metres for one unit of the gesture
        float ZoomTweenSpeed = 0.1f; ///< seconds in which the camera follows
    };

    CameraPointerInputHandler(const Settings& settings, const Camera& camera);

    void Tick();

    Observable<bool> Zooming{this, ObservableOptions::Zooming};
    Observable<bool> Dragging{this, ObservableOptions::Dragging};

    /// The latest step of zooming in metres; positive away from the ground.
    float ZoomDelta() const { return _zoomDelta; }
    /// The seconds in which the camera follows the latest step.
    float ZoomTweenSpeed() const { return _zoomTweenSpeed; }
    /// Notifies the observers of each step, even if it equals the last one.
    void SetZoomDelta(float delta, const ZoomSettings& settings);

    /// How far the world was dragged in this frame.
    const QVector3D& DragTargetDelta() const { return _dragTargetDelta; }

    /// Drags the world by a distance on the ground; called in every frame while keys are held. A zero distance ends the
    /// drag.
    void DragByKeys(const QVector3D& way);
    void SetDragging(bool dragging);
    /// While the world is dragged, moves it by the distance on the ground between two pointer positions.
    void ComputeDragTargetDelta(QVector2D formerPointerInput, QVector2D currentPointerInput);

private:
    void handleInertina();
    void applyTickDelta();

    const Settings _settings;
    const Camera& _camera;
    const Plane _dragPlane;
    Observable<float> _zoomDelta{this, ObservableOptions::ZoomDelta};
    float _zoomTweenSpeed = 0;
    QVector3D _dragTargetDelta;
    QVector3D _tickDelta;
    QVector3D _inertinaDragDelta;
    bool _applyIntertina = false;
    bool _draggedByKeys = false;
};

}
