/*
 * Follows the first touch frame by frame and reports a direction when it ends. With an edge set,
 * it also decides who owns the drag: it is withheld from the world at the start, and handed back
 * once it proves not to be a swipe.
 */
#include "ui/screen/SwipeDetector.h"

namespace Quillmere {

void SwipeDetector::Construct(Input& input, Screen& screen) {
    _input = &input;
    _screen = &screen;
}

void SwipeDetector::frame(double) {
    if (_input->touches().empty()) return;
    const Touch& touch = _input->touches()[0];
    if (_input->touches().size() > 1) return leaveToWorld(touch);
    if (touch.phase == Touch::Phase::Began) {
        _counts = mayBeginAt(touch.start);
        if (_counts && _edge > 0) _input->letDragWorld(touch, false);
    }
    const QVector2D way = touch.position - touch.start;
    const float aside = std::abs(way.x()), upright = std::abs(way.y());
    // Past 10 pixels, a way of (12, 5) may still become a swipe, while (5, 12) or any way to the
    // left goes to the world.
    if (way.length() > clearWay && way.x() <= upright) leaveToWorld(touch);
    if (touch.phase != Touch::Phase::Ended || !_counts) return;
    if (std::max(aside, upright) <= dragThreshold * float(_screen->size().width())) return;
    if (aside > upright)
        emit swipe(way.x() > 0 ? RIGHT : LEFT);
    else
        emit swipe(way.y() < 0 ? UP : DOWN);
}

void SwipeDetector::leaveToWorld(const Touch& touch) {
    // The exchange hands a drag back once only, though this may be called on every frame.
    if (_edge > 0 && std::exchange(_counts, false)) _input->letDragWorld(touch, true);
}

bool SwipeDetector::mayBeginAt(QVector2D position) const {
    if (_edge <= 0) return true;
    return position.x() <= _edge * float(_screen->size().width()) && !_input->isOverInterface(position);
}

}
