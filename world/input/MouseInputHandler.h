#pragma once

#include "core/observable/Observable.h"

#include <QVector2D>
#include <array>

namespace Quillmere {

class Input;
class InputHandler;

/// The mouse moves the pointer and taps with one button, drags with each, and zooms with its wheel.
class MouseInputHandler : public ObservableObject {
public:
    enum class MouseButton { Left, Right, Middle };

    struct ObservableOptions {
        static inline const QString MouseWheelScrolling = QStringLiteral("wheelScrolling");
        static inline const QString MouseWheelScrollDelta = QStringLiteral("wheelScrollDelta");
        static inline const QString LeftMouseButtonDragging = QStringLiteral("leftMouseDragging");
        static inline const QString RightMouseButtonDragging = QStringLiteral("rightMouseDragging");
        static inline const QString MiddleMouseButtonDragging = QStringLiteral("middleMouseDragging");
        static inline const QString MousePosition = QStringLiteral("mousePosition");
    };
    struct Settings {
        float DragThreshold = 0.5f;      ///< pixels
        float ScollingCancelTime = 0.1f; ///< seconds
        MouseButton SelectionMouseButton = MouseButton::Left;
    };

    MouseInputHandler(const Settings& settings, const Input& input, InputHandler& pointer);

    void Tick();
    void LateTick();
    void FixedTick();

    /// Sets the step that the zoom buttons add to the wheel's in every frame.
    void ButtonZoom(float buttonZoomDelta) { _buttonZoomDelta = buttonZoomDelta; }
    /// Whether zooming applies to the world. Over the interface the wheel belongs to the control under the pointer, but
    /// keys and buttons always zoom the world.
    bool ZoomsWorld() const;
    /// Whether a drag applies to the world: it did not begin on the interface.
    bool DragsWorld() const;

    Observable<bool> MouseWheelScrolling{this, ObservableOptions::MouseWheelScrolling};
    /// The step of the wheel in this frame; positive forwards.
    Observable<float> MouseWheelDelta{this, ObservableOptions::MouseWheelScrollDelta};
    Observable<QVector2D> MousePosition{this, ObservableOptions::MousePosition};

    QVector2D FormerMousePosition() const { return _formerMousePosition; }
    QVector2D MousePositionDelta() const { return _mousePositionDelta; }
    bool getDragging(MouseButton button) const { return _buttons[int(button)].dragging; }

private:
    struct Button {
        Qt::MouseButton button;
        Observable<bool> dragging;
        bool checkDragging = false;
        QVector2D downPosition = {};
    };

    void turnWheel();
    void checkButton(Button& button);
    void movePointer();
    Button& selectionButton() { return _buttons[int(_settings.SelectionMouseButton)]; }

    const Settings _settings;
    const Input& _input;
    InputHandler& _pointer;
    std::array<Button, 3> _buttons{{
        {Qt::LeftButton, {this, ObservableOptions::LeftMouseButtonDragging}},
        {Qt::RightButton, {this, ObservableOptions::RightMouseButtonDragging}},
        {Qt::MiddleButton, {this, ObservableOptions::MiddleMouseButtonDragging}},
    }};
    QVector2D _formerMousePosition;
    QVector2D _mousePositionDelta;
    float _buttonZoomDelta = 0;
    double _scrollingCountdown = 0;
};

}
