#pragma once

#include "engine/input/Input.h"
#include "engine/scene/Component.h"
#include "world/camera/CameraPointerInputHandler.h"
#include "world/input/MouseInputHandler.h"

namespace Quillmere {

struct Device;

/// Moves the camera on desktops without dragging: buttons on screen and the keys + and - zoom, the arrow keys scroll.
class StandaloneZoomController : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(float scrollSpeed MEMBER _scrollSpeed)
    /// Handheld devices are zoomed with two fingers.
    Q_PROPERTY(bool available MEMBER _available NOTIFY availableChanged)
public:
    void Construct(Input& input, CameraPointerInputHandler& camera, MouseInputHandler& mouse, const Device* device);

    Q_INVOKABLE void ZoomInCallback() { _pressed = 1; }
    Q_INVOKABLE void ZoomOutCallback() { _pressed = -1; }

signals:
    void availableChanged();

protected:
    INJECT(StandaloneZoomController)
    void frame(double seconds) override;

private:
    /// 1 while only the first key is held, -1 while only the second one is, otherwise 0.
    int axis(int forward, int back) const;
    float stepsOfKeys(double seconds);

    const Input* _input = nullptr;
    CameraPointerInputHandler* _camera = nullptr;
    MouseInputHandler* _mouse = nullptr;
    static constexpr float zoomStrength = 0.25f;
    float _scrollSpeed = 40; ///< metres a second
    bool _available = false;
    int _pressed = 0;
    int _heldDirection = 0;
    double _heldSeconds = 0;
};

}
