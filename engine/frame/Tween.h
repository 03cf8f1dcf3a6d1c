#pragma once

#include "engine/events/Listener.h"

#include <QColor>
#include <QEasingCurve>
#include <QVector2D>
#include <QVector3D>

#include <functional>
#include <memory>
#include <vector>

namespace Quillmere {

/// The animation of a value from a start to an end. Copies refer to the same tween.
class Tween {
public:
    Tween() = default;

    Tween& delay(double seconds) { return _state->delay = seconds, *this; }
    /// Sets the easing curve. The default slows down towards the end.
    Tween& ease(const QEasingCurve& curve) { return _state->ease = curve, *this; }
    /// Repeats the tween for ever.
    Tween& endless() { return _state->endless = true, *this; }
    Tween& onEnd(std::function<void()> call) { return _state->onEnd = std::move(call), *this; }
    Tween& timeScale(double scale) { return _state->timeScale = scale, *this; }

    bool running() const { return _state && _state->running; }
    /// How much of the time has passed, from 0 to 1.
    double fraction() const;
    /// Continues from another moment of the tween.
    void jumpTo(double fraction);
    /// Stops it where it is, without a call at the end.
    void kill();

private:
    friend class Tweens;

    struct State {
        Life owner;
        std::function<double()> begin; ///< reads the start value, gives the way to go
        std::function<void(double)> show;
        std::function<void()> onEnd;
        QEasingCurve ease = QEasingCurve::OutQuad;
        double duration = 0;
        double speed = 0;
        double delay = 0;
        double passed = 0;
        double timeScale = 1;
        bool endless = false;
        bool begun = false;
        bool running = true;
    };

    explicit Tween(std::shared_ptr<State> state) : _state(std::move(state)) {}

    std::shared_ptr<State> _state;
};

inline double between(double from, double to, double fraction) { return from + (to - from) * fraction; }
inline float between(float from, float to, double fraction) {
    return float(between(double(from), double(to), fraction));
}
inline QVector2D between(QVector2D from, QVector2D to, double fraction) { return from + (to - from) * float(fraction); }
inline QVector3D between(QVector3D from, QVector3D to, double fraction) { return from + (to - from) * float(fraction); }
QColor between(const QColor& from, const QColor& to, double fraction);

inline double distance(double from, double to) { return std::abs(to - from); }
inline double distance(QVector2D from, QVector2D to) { return from.distanceToPoint(to); }
inline double distance(QVector3D from, QVector3D to) { return from.distanceToPoint(to); }
inline double distance(const QColor&, const QColor&) { return 1; }

/// Moves all tweens on, once a frame. One ends silently with its owner, and goes on while that is inactive.
class Tweens {
public:
    /// `from` is a value, or a function that is asked when the tween begins.
    template<class T, class From>
    Tween start(const Listener& owner, From from, T to, double duration, std::function<void(const T&)> show) {
        auto way = std::make_shared<std::pair<T, T>>(T(), to);
        auto state =
            std::make_shared<Tween::State>(Tween::State{.owner = owner.life(), .begin = {}, .show = {}, .onEnd = {}});
        state->duration = duration;
        state->begin = [way, from = std::move(from)]() -> double {
            if constexpr (std::is_invocable_v<const From&>)
                way->first = from();
            else
                way->first = from;
            return distance(way->first, way->second);
        };
        state->show = [way, show = std::move(show)](double fraction) {
            show(between(way->first, way->second, fraction));
        };
        _tweens.push_back(state);
        return Tween(std::move(state));
    }

    /// A tween with units per second in place of a duration.
    template<class T, class From>
    Tween startWithSpeed(const Listener& owner, From from, T to, double speed, std::function<void(const T&)> show) {
        Tween tween = start<T>(owner, std::move(from), std::move(to), 0, std::move(show));
        tween._state->speed = speed;
        return tween;
    }

    void run(double seconds);

private:
    static void advance(Tween::State& tween, double seconds);

    std::vector<std::shared_ptr<Tween::State>> _tweens;
};

}
