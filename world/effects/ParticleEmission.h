#pragma once

#include "engine/frame/Curve.h"
#include "engine/scene/Component.h"
#include "world/producers/Procession.h"

#include <QPointF>

namespace Quillmere {

class ActionEventBonuses;
class Random;

/// Throws particles up from its node; they fall and shrink. All of them are copies of one model, see Sparks.qml.
class ParticleEmitter : public Component {
    Q_OBJECT
    QML_ANONYMOUS
    /// Metres a second. A particle gets `velocity` and up to `scatter` more in each direction.
    Q_PROPERTY(QVector3D velocity MEMBER _velocity)
    Q_PROPERTY(float scatter MEMBER _scatter)
    Q_PROPERTY(float lifetime MEMBER _lifetime)
    Q_PROPERTY(Quillmere::Procession* copies READ copies CONSTANT)
    Q_PROPERTY(bool flying READ isFlying NOTIFY flyingChanged)
public:
    ParticleEmitter() { static_cast<QObject&>(_copies).setParent(this); }

    void Construct(Random& random) { _random = &random; }

    void Emit(int count);
    int particleCount() const { return int(_particles.size()); }
    bool isFlying() const { return !_particles.empty(); }
    Procession* copies() { return &_copies; }

signals:
    void flyingChanged();

protected:
    void frame(double seconds) override;

private:
    struct Particle {
        QVector3D velocity;
        float age = 0;
    };

    Random* _random = nullptr;
    QVector3D _velocity{0, 5, 0};
    float _scatter = 2;
    float _lifetime = 0.7f;
    std::vector<Particle> _particles;
    Procession _copies;
};

/// Emits particles in step with a looping animation: at each new position as many as the curve has there.
class AnimationBasedParticleEmission : public ParticleEmitter {
    Q_OBJECT
    QML_ELEMENT
    /// Points of position and count, by position. Without any it emits nothing.
    Q_PROPERTY(QList<QPointF> emissionCurve MEMBER _points)
    /// The position in the animation, counted in turns.
    Q_PROPERTY(double position MEMBER _position)
public:
    void EvaluateCurvePosition(float position);

protected:
    INJECT(AnimationBasedParticleEmission)
    void created() override;
    void frame(double seconds) override;

private:
    QList<QPointF> _points;
    Curve _curve{{{0, 0}, {1, 0}}};
    double _position = 0;
    double _previousPosition = 0;
};

/// Emits `count` particles in each turn of a building's work, but only while an action event is active.
class ActionEventParticles : public ParticleEmitter {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int count MEMBER _count)
    Q_PROPERTY(double turnsPerSecond MEMBER _turnsPerSecond)
public:
    void Construct(Random& random, const ActionEventBonuses* events);

    void Emit();

protected:
    INJECT(ActionEventParticles)
    void frame(double seconds) override;

private:
    const ActionEventBonuses* _events = nullptr;
    int _count = 0;
    double _turnsPerSecond = 0;
    double _turn = 0;
};

}
