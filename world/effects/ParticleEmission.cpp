#include "world/effects/ParticleEmission.h"

#include "engine/random/Random.h"
#include "production/model/ProductionFactors.h"

namespace Quillmere {

void ParticleEmitter::Emit(int count) {
    // The number of particles is limited, for a tapped building works up to seven times as fast and emits more of them.
    constexpr int most = 60;
    const bool wasFlying = isFlying();
    const auto stray = [this] { return float(_random->between(-_scatter, _scatter)); };
    for (; count > 0 && particleCount() < most; --count)
        _particles.push_back({_velocity + QVector3D{stray(), stray(), stray()}});
    if (isFlying() != wasFlying) emit flyingChanged();
}

void ParticleEmitter::frame(double seconds) {
    if (!isFlying()) return;
    std::erase_if(_particles, [this](const Particle& particle) { return particle.age >= _lifetime; });
    constexpr QVector3D gravity{0, -14, 0};
    std::vector<Procession::Copy> shown;
    for (auto& [velocity, age] : _particles) {
        const float spent = age / _lifetime;
        shown.push_back({(velocity + gravity * age / 2) * age, velocity * (20 + 90 * age), 1 - spent * spent * spent});
        age += float(seconds);
    }
    _copies.show(shown);
    if (!isFlying()) emit flyingChanged();
}

void AnimationBasedParticleEmission::created() {
    std::vector<Curve::Key> keys;
    for (const QPointF& point : _points)
        keys.push_back({float(point.x()), float(point.y())});
    if (!keys.empty()) _curve = Curve(std::move(keys));
}

void AnimationBasedParticleEmission::frame(double seconds) {
    const double position = std::fmod(_position, 1);
    if (std::exchange(_previousPosition, position) != position) EvaluateCurvePosition(float(position));
    ParticleEmitter::frame(seconds);
}

void AnimationBasedParticleEmission::EvaluateCurvePosition(float position) { Emit(int(_curve(position))); }

void ActionEventParticles::Construct(Random& random, const ActionEventBonuses* events) {
    ParticleEmitter::Construct(random);
    _events = events;
}

void ActionEventParticles::frame(double seconds) {
    _turn += _turnsPerSecond * seconds;
    if (_turn >= 1) {
        _turn = std::fmod(_turn, 1);
        Emit();
    }
    ParticleEmitter::frame(seconds);
}

void ActionEventParticles::Emit() {
    if (_events && _events->IsEventActive()) ParticleEmitter::Emit(_count);
}

}
