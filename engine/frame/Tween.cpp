#include "engine/frame/Tween.h"

#include "engine/events/Guard.h"

#include <algorithm>
#include <cmath>

namespace Quillmere {

QColor between(const QColor& from, const QColor& to, double fraction) {
    const auto mix = [&](float a, float b) { return std::clamp(between(a, b, fraction), 0.f, 1.f); };
    return QColor::fromRgbF(mix(from.redF(), to.redF()), mix(from.greenF(), to.greenF()), mix(from.blueF(), to.blueF()),
                            mix(from.alphaF(), to.alphaF()));
}

double Tween::fraction() const {
    return _state && _state->duration > 0 ? std::min(_state->passed / _state->duration, 1.0) : 1.0;
}

void Tween::jumpTo(double fraction) {
    _state->delay = 0;
    _state->passed = fraction * _state->duration;
}

void Tween::kill() {
    if (_state) _state->running = false;
}

void Tweens::run(double seconds) {
    const std::size_t count = _tweens.size();
    for (std::size_t i = 0; i < count; ++i) {
        const auto tween = _tweens[i];
        if (tween->owner.over()) tween->running = false;
        if (!tween->running) continue;
        guarded([&] { advance(*tween, seconds * tween->timeScale); });
    }
    std::erase_if(_tweens, [](const auto& tween) { return !tween->running; });
}

void Tweens::advance(Tween::State& tween, double seconds) {
    if (tween.delay > 0) {
        tween.delay -= seconds;
        if (tween.delay > 0) return;
        seconds = -tween.delay;
    }
    if (!std::exchange(tween.begun, true)) {
        const double way = tween.begin();
        if (tween.speed > 0) tween.duration = way / tween.speed;
    }
    tween.passed += seconds;
    const bool over = tween.passed >= tween.duration;
    if (over && tween.endless && tween.duration > 0) tween.passed = std::fmod(tween.passed, tween.duration);
    const bool last = over && !tween.endless;
    if (last) tween.running = false;
    tween.show(last ? 1 : tween.ease.valueForProgress(tween.duration > 0 ? tween.passed / tween.duration : 1));
    if (last && tween.onEnd) tween.onEnd();
}

}
