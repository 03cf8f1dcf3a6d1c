#include "engine/input/PressArea.h"

#include "engine/input/DoubleTap.h"

#include <QMetaMethod>
#include <QMouseEvent>
#include <QQuickWindow>
#include <QTouchEvent>

#include <algorithm>
#include <cmath>

namespace Quillmere {

namespace {

constexpr int mouse = -1;
/// Pixels that a finger may move during a tap.
constexpr double longestTap = 24;
/// Pixels that a finger may slide on a button and still press it. Beyond that, the player swipes.
constexpr double longestSlide = 48;

}

PressArea::PressArea() {
    setAcceptedMouseButtons(Qt::LeftButton);
    setAcceptTouchEvents(true);
    setAcceptHoverEvents(true);
}

void PressArea::touchEvent(QTouchEvent* event) {
    event->accept();
    // Qt does not take the touches away then, and names them as if they went on.
    if (event->type() == QEvent::TouchCancel) return cancel();
    for (const QEventPoint& point : event->points())
        follow(point.id(), point);
}

void PressArea::mousePressEvent(QMouseEvent* event) { follow(mouse, event->point(0)); }
void PressArea::mouseMoveEvent(QMouseEvent* event) { follow(mouse, event->point(0)); }
void PressArea::mouseReleaseEvent(QMouseEvent* event) { follow(mouse, event->point(0)); }

void PressArea::follow(int finger, const QEventPoint& point) {
    const auto press = std::ranges::find(_presses, finger, &Press::finger);
    if (press == _presses.end()) {
        // A press that does nothing is no part of a double tap: the player has just missed a button, and tries again.
        const bool acts = isSignalConnected(QMetaMethod::fromSignal(&PressArea::clicked)) ||
                          isSignalConnected(QMetaMethod::fromSignal(&PressArea::tapped));
        if (point.state() != QEventPoint::Pressed || !acts) return;
        const bool isRestOfDoubleTap = notePress(point, *this, *window());
        if (isRestOfDoubleTap && !_takesDoubleTap) return;
        _presses.push_back({finger, point.scenePosition()});
        emit pressedChanged();
        return;
    }
    const QPointF way = point.scenePosition() - press->start;
    const double distance = std::hypot(way.x(), way.y());
    press->strayed |= distance > longestTap;
    if (point.state() != QEventPoint::Released) return;

    const bool strayed = press->strayed;
    _presses.erase(press);
    emit pressedChanged();
    if (!contains(point.position()) || (finger != mouse && distance > longestSlide)) return;
    emit clicked(point.position());
    if (!strayed) emit tapped(point.position());
}

void PressArea::cancel() {
    if (_presses.empty()) return;
    _presses.clear();
    emit pressedChanged();
}

void PressArea::setHovered(bool hovered) {
    if (std::exchange(_hovered, hovered) != hovered) emit hoveredChanged();
}

}
