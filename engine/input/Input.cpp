#include "engine/input/Input.h"

#include "engine/frame/Frames.h"
#include "engine/input/DoubleTap.h"

#include <QGuiApplication>
#include <QInputMethodQueryEvent>
#include <QMouseEvent>
#include <QQuickItem>
#include <QTouchEvent>
#include <QWindow>

#include <algorithm>

namespace Quillmere {

namespace {

bool takesPresses(const QQuickItem& item) {
    // A 3D view accepts presses too, for the items in it, but it is no part of the interface.
    if (item.inherits("QQuick3DViewport")) return false;
    return item.acceptedMouseButtons() || item.acceptTouchEvents() ||
           std::ranges::any_of(item.children(), [](QObject* child) { return child->inherits("QQuickPointerHandler"); });
}

/// Whether the item, or one in it, would take a press. A disabled button counts too: a press on it is not meant for the
/// world behind.
bool covers(const QQuickItem& item, QPointF position) {
    if (!item.isVisible()) return false;
    const bool inside = item.contains(position);
    if (item.clip() && !inside) return false;
    for (const QQuickItem* child : item.childItems())
        if (covers(*child, child->mapFromItem(&item, position))) return true;
    return inside && takesPresses(item);
}

bool isTyping(const QWindow& window) {
    QObject* focused = window.focusObject();
    QInputMethodQueryEvent query(Qt::ImEnabled);
    return focused && QCoreApplication::sendEvent(focused, &query) && query.value(Qt::ImEnabled).toBool();
}

/// Whether Qt made this mouse event from a touch, which it reports as both.
bool isMadeFromTouch(const QMouseEvent& event) {
    return event.source() != Qt::MouseEventNotSynthesized &&
           event.device()->type() == QInputDevice::DeviceType::TouchScreen;
}

int keyOf(const QKeyEvent& event) { return event.key() == Qt::Key_Back ? int(Qt::Key_Escape) : event.key(); }

}

Input::Input(Frames& frames, QQuickItem& interface)
    : _frames(frames), _interface(interface), _lastUse(frames.clock().seconds()) {
    frames.inputNeeded.add(this, &Input::beginFrame);
}

void Input::follow(QWindow& window) { window.installEventFilter(this); }

double Input::secondsUnused() const { return _frames.clock().seconds() - _lastUse; }

bool Input::isOverInterface(QVector2D position) const { return covers(_interface, position.toPointF()); }

void Input::letDragWorld(const Touch& touch, bool drags) {
    const int index = touch.index;
    for (Touch& now : _touches)
        if (now.index == index) now.dragsWorld = drags;
    for (Finger& finger : _fingers)
        if (finger.touch.index == index) finger.touch.dragsWorld = drags;
}

void Input::beginFrame() {
    _now = _coming;
    _coming.wheel = 0;
    _coming.mouseButtons.beginFrame();
    _coming.keys.beginFrame();

    _touches.clear();
    for (const Finger& finger : _fingers)
        _touches.push_back(finger.touch);
    std::erase_if(_fingers, [](const Finger& finger) { return finger.touch.phase >= Touch::Phase::Ended; });
    for (Finger& finger : _fingers) {
        finger.touch.phase = finger.lifted ? Touch::Phase::Ended : Touch::Phase::Stationary;
        finger.touch.movement = {};
    }
    if (isUsed()) _lastUse = _frames.clock().seconds();
}

bool Input::eventFilter(QObject* window, QEvent* event) {
    switch (event->type()) {
    case QEvent::MouseButtonPress:
    case QEvent::MouseButtonDblClick:
    case QEvent::MouseButtonRelease:
    case QEvent::MouseMove: {
        const auto& mouse = static_cast<const QMouseEvent&>(*event);
        if (isMadeFromTouch(mouse)) break;
        _coming.mousePosition = QVector2D(mouse.scenePosition());
        if (mouse.type() == QEvent::MouseButtonPress) {
            _coming.mouseStart = _coming.mousePosition;
            noteTarget(mouse.points()[0], *window);
        }
        if (mouse.type() == QEvent::MouseButtonRelease) {
            _coming.mouseEnd = _coming.mousePosition;
            _coming.mouseButtons.release(mouse.button());
        } else if (mouse.type() != QEvent::MouseMove)
            _coming.mouseButtons.press(mouse.button());
        break;
    }
    case QEvent::Wheel:
        _coming.wheel += float(static_cast<const QWheelEvent&>(*event).angleDelta().y()) / 1200;
        break;
    case QEvent::TouchBegin:
    case QEvent::TouchUpdate:
    case QEvent::TouchEnd:
    case QEvent::TouchCancel:
        take(static_cast<const QTouchEvent&>(*event), *window);
        break;
    case QEvent::KeyPress:
        press(static_cast<const QKeyEvent&>(*event), static_cast<const QWindow&>(*window));
        break;
    case QEvent::KeyRelease: {
        const auto& key = static_cast<const QKeyEvent&>(*event);
        if (!key.isAutoRepeat()) _coming.keys.release(keyOf(key));
        break;
    }
    case QEvent::FocusOut:
        // A window without focus gets no event when a button or key is released.
        _coming.mouseEnd = _coming.mousePosition;
        _coming.mouseButtons.releaseAll();
        _coming.keys.releaseAll();
        break;
    default:
        break;
    }
    return QObject::eventFilter(window, event);
}

void Input::noteTarget(const QEventPoint& press, const QObject& window) {
    // Where the last press on the world has opened nothing, the player has missed a button, and tries again.
    if (!isOverInterface(_pressOnWorld)) forgetPress(*this);
    const QVector2D place(press.scenePosition());
    _coming.pressWentToInterface = isOverInterface(place);
    if (_coming.pressWentToInterface) return; // what takes it there notes it
    _pressOnWorld = place;
    const bool isRestOfDoubleTap = notePress(press, *this, window);
    _coming.pressWentToInterface = isRestOfDoubleTap;
}

void Input::press(const QKeyEvent& event, const QWindow& window) {
    if (event.isAutoRepeat()) return;
    if (const int key = keyOf(event); key == Qt::Key_Escape || !isTyping(window)) _coming.keys.press(key);
}

void Input::take(const QTouchEvent& event, const QObject& window) {
    if (event.type() == QEvent::TouchCancel) {
        // This event cancels all touches and lists no points.
        for (Finger& finger : _fingers)
            if (finger.isDown()) follow(finger, finger.touch.position, Touch::Phase::Cancelled);
        return;
    }
    for (const QEventPoint& point : event.points()) {
        const QVector2D position(point.scenePosition());
        const auto finger = std::ranges::find_if(
            _fingers, [&](const Finger& finger) { return finger.id == point.id() && finger.isDown(); });
        if (finger != _fingers.end())
            follow(*finger, position,
                   point.state() == QEventPoint::Released ? Touch::Phase::Ended : Touch::Phase::Moved);
        else if (point.state() == QEventPoint::Pressed) {
            noteTarget(point, window);
            comeDown(point.id(), position);
        }
    }
}

void Input::follow(Finger& finger, QVector2D position, Touch::Phase phase) {
    Touch& touch = finger.touch;
    const QVector2D movement = position - std::exchange(touch.position, position);
    if (touch.phase == Touch::Phase::Began) {
        finger.lifted = phase >= Touch::Phase::Ended;
        return;
    }
    touch.movement += movement;
    if (phase != Touch::Phase::Moved || !touch.movement.isNull()) touch.phase = phase;
}

void Input::comeDown(int id, QVector2D position) {
    int index = 0;
    while (std::ranges::count(_fingers, index, [](const Finger& finger) { return finger.touch.index; }))
        ++index;
    const auto next = std::ranges::find_if(_fingers, [&](const Finger& finger) { return finger.touch.index > index; });
    _fingers.insert(
        next, {.touch = {.index = index, .position = position, .dragsWorld = !_coming.pressWentToInterface}, .id = id});
}

}
