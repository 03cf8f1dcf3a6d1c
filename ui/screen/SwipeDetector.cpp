#include "ui/screen/SwipeDetector.h"

namespace Quillmere {

void SwipeDetector::Construct(Input& input, Screen& screen) {
    _input = &input;
    _screen = &screen;
}

void SwipeDetector::frame(double) {
    if (_input->touches().size() != 1) return;
    const Touch& touch = _input->touches()[0];
    if (touch.phase == Touch::Phase::Began) {
        _firstPosition = touch.position;
        _counts = mayBeginAt(touch.position);
        if (_counts && _edge > 0) _input->keepDragFromWorld(touch);
    }
    if (touch.phase != Touch::Phase::Ended || !_counts) return;
    const QVector2D way = touch.position - _firstPosition;
    const float aside = std::abs(way.x()), upright = std::abs(way.y());
    if (std::max(aside, upright) <= dragThreshold * float(_screen->size().width())) return;
    if (aside > upright)
        emit swipe(way.x() > 0 ? RIGHT : LEFT);
    else
        emit swipe(way.y() < 0 ? UP : DOWN);
}

bool SwipeDetector::mayBeginAt(QVector2D position) const {
    if (_edge <= 0) return true;
    return position.x() <= _edge * float(_screen->size().width()) && !_input->isOverInterface(position);
}

}
