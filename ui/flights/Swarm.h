#pragma once

#include <QQuickItem>

namespace Quillmere {

/// Lays out its children as the particles of a flight at a `time`: they burst out around `from`, hover, and leave for
/// `to`. Dozens of them move in every frame, too many for bindings. Times are milliseconds.
class Swarm : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double time MEMBER _time NOTIFY changed)
    Q_PROPERTY(QPointF from MEMBER _from NOTIFY changed)
    Q_PROPERTY(QPointF to MEMBER _to NOTIFY changed)
    /// How far the burst throws the nearest; the others get up to twice as far.
    Q_PROPERTY(double reach MEMBER _reach)
    /// By how many radians the burst is turned. Flights that begin together at one place must not hide each other.
    Q_PROPERTY(double turn MEMBER _turn)
    Q_PROPERTY(double burst MEMBER _burst)
    Q_PROPERTY(double hover MEMBER _hover)
    Q_PROPERTY(double way MEMBER _way)
    /// How much later than the one before it a particle appears, and how much longer it hovers.
    Q_PROPERTY(double appearInterval MEMBER _appearInterval)
    Q_PROPERTY(double leaveInterval MEMBER _leaveInterval)
    /// What is left of a particle at the end of its way.
    Q_PROPERTY(double finalScale MEMBER _finalScale)
    Q_PROPERTY(double finalOpacity MEMBER _finalOpacity)
public:
    Swarm() { connect(this, &Swarm::changed, this, &Swarm::layOut); }

    /// When the last of so many arrives.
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
