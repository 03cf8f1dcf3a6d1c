#include "engine/window/WindowPlace.h"

#include "engine/storage/Preferences.h"

#include <QEvent>
#include <QGuiApplication>
#include <QScreen>
#include <algorithm>

namespace Quillmere {

namespace {

const QString key = "WINDOW";
constexpr QSize usualSize(1280, 720), smallestSize(320, 320);
/// The room that a desktop needs for the frame around a window.
constexpr QMargins frame(0, 0, 0, 40);

}

WindowPlace::WindowPlace(QWindow& window, Preferences& preferences) : _window(window), _preferences(preferences) {
    // While a window is maximised, the desktop tells its new size before its new state.
    _untilSettled.setSingleShot(true);
    _untilSettled.setInterval(500);
    connect(&_untilSettled, &QTimer::timeout, this, &WindowPlace::remember);
}

void WindowPlace::show() {
    restore();
    // QWindow::show() would make a window of the usual size.
    _window.setVisible(true);
    _window.installEventFilter(this);
}

void WindowPlace::restore() {
    const QStringList stored = _preferences.read(key).split(' ');
    const auto number = [&](int index) { return stored.value(index).toInt(); };
    _normal = {number(0), number(1), number(2), number(3)};
    const bool isKnown = _normal.width() >= smallestSize.width() && _normal.height() >= smallestSize.height();
    if (!isKnown) _normal.setSize(usualSize);
    // The screen that the window was on may be disconnected.
    const QScreen* screen = isKnown ? QGuiApplication::screenAt(_normal.center()) : nullptr;
    const QRect room = (screen ? screen : _window.screen())->availableGeometry() - frame;
    _fitting = {_normal.topLeft(), _normal.size().boundedTo(room.size())};
    _window.resize(_fitting.size());
    if (screen) {
        const QPoint last = room.topLeft() + QPoint(room.width() - _fitting.width(), room.height() - _fitting.height());
        _fitting.moveTo(std::clamp(_fitting.x(), room.x(), last.x()), std::clamp(_fitting.y(), room.y(), last.y()));
        _window.setFramePosition(_fitting.topLeft());
    }
    _window.setWindowStates(Qt::WindowStates(number(4)) & (Qt::WindowMaximized | Qt::WindowFullScreen));
}

void WindowPlace::remember() {
    const Qt::WindowStates states = _window.windowStates();
    if (!_window.isVisible() || states & Qt::WindowMinimized) return;
    if (!states) adoptChanges();
    QStringList numbers;
    for (const int number : {_normal.x(), _normal.y(), _normal.width(), _normal.height(), int(states)})
        numbers << QString::number(number);
    _preferences.write(key, numbers.join(' '));
}

/// Keeps the position or size that the player left, as long as only a smaller screen has changed it.
void WindowPlace::adoptChanges() {
    const QRect now(_window.framePosition(), _window.size());
    if (now.topLeft() != _fitting.topLeft()) _normal.moveTo(now.topLeft());
    if (now.size() != _fitting.size()) _normal.setSize(now.size());
    _fitting = now;
}

bool WindowPlace::eventFilter(QObject* window, QEvent* event) {
    switch (event->type()) {
    case QEvent::Move:
    case QEvent::Resize:
    case QEvent::WindowStateChange:
        _untilSettled.start();
        break;
    case QEvent::Close:
        if (_untilSettled.isActive()) remember();
        break;
    default:
        break;
    }
    return QObject::eventFilter(window, event);
}

}
