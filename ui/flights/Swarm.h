#pragma once

#include <QQuickItem>

namespace Quillmere {

/// Lays out its children as the particles of a flight at a `time`: they burst out around `from`, hover, and leave for
/// `to`. Dozens of particles move in every frame, which would be too slow with QML bindings. Times are in milliseconds.
class Swarm : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double time MEMBER _time NOTIFY changed)
    Q_PROPERTY(QPointF from MEMBER _from NOTIFY changed)
    Q_PROPERTY(QPointF to MEMBER _to NOTIFY changed)
    /// The distance of the nearest particles after the burst; others get up to twice as far.
    Q_PROPERTY(double reach MEMBER _reach)
    /// The rotation of the burst in radians, so that flights which start together at one place don't hide each other.
    Q_PROPERTY(double turn MEMBER _turn)
    Q_PROPERTY(double burst MEMBER _burst)
    Q_PROPERTY(double hover MEMBER _hover)
    Q_PROPERTY(double way MEMBER _way)
    /// The time between the appearance of two particles, and the time by which each hovers longer than the one before.
    Q_PROPERTY(double appearInterval MEMBER _appearInterval)
    Q_PROPERTY(double leaveInterval MEMBER _leaveInterval)
    /// The scale and the opacity of a particle at the end of its way.
    Q_PROPERTY(double finalScale MEMBER _finalScale)
    Q_PROPERTY(double finalOpacity MEMBER _finalOpacity)
public:
    Swarm() { connect(this, &Swarm::changed, this, &Swarm::layOut); }

    /// The time at which the last of so many particles arrives.
    Q_INVOKABLE double durationFor(int particles) const { return departureOf(particles - 1) + _way; }

signals:
    void changed();

private:
    void layOut();
    void place(QQuickItem& particle, int index) const;
    double departureOf(int index) const { return index * (_appearInterval + _leaveInterval) + _burst + _hover; }

    double _time = 0;
    QPointF _from, _to;
    double _reach = 0, _turn = 0;
    double _burst = 0, _hover = 0, _way = 0;
    double _appearInterval = 0, _leaveInterval = 0;
    double _finalScale = 1, _finalOpacity = 1;
};

}
