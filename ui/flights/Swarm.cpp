#include "ui/flights/Swarm.h"

#include <QEasingCurve>

#include <algorithm>
#include <cmath>

namespace Quillmere {

namespace {

/// The golden angle in radians. With this angle between neighbours any number of things is spread evenly around a
/// middle.
constexpr double goldenAngle = 2.4;

double shareOf(double passed, double duration) { return passed >= duration ? 1 : std::max(passed / duration, 0.); }

}

void Swarm::layOut() {
    int index = 0;
    for (QQuickItem* child : childItems())
        if (child->width() > 0) place(*child, index++); // skips the repeater, which is a child too
}

void Swarm::place(QQuickItem& particle, int index) const {
    static const QEasingCurve spring(QEasingCurve::OutBack);
    const double out = spring.valueForProgress(shareOf(_time - index * _appearInterval, _burst));
    const double home = std::pow(shareOf(_time - departureOf(index), _way), 2);
    const double angle = _turn + index * goldenAngle;
    const QPointF direction(std::cos(angle), std::sin(angle));
    const QPointF thrown = direction * _reach * (1 + index % 4 / 3.) * out;
    const QPointF middle = _from + (_to - _from) * home + thrown * (_to == _from ? 1 : 1 - home);

    particle.setPosition(middle - particle.boundingRect().center());
    particle.setScale(out * std::lerp(1, _finalScale, home));
    particle.setOpacity(home < 1 ? std::lerp(1, _finalOpacity, home) : 0);
}

}
