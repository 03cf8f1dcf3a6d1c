#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class SoundService;

/// Reports a click after the button's press animation. Taps until then are ignored. The second tap of a double tap
/// comes later, and counts.
class AnimatedButton : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double animationSeconds MEMBER _animationSeconds)
    Q_PROPERTY(bool waitForAnimation MEMBER _waitForAnimation)
    Q_PROPERTY(QString sound MEMBER _sound)
public:
    void Construct(SoundService* sounds) { _sounds = sounds; }

    /// Called when the button is tapped, or to act like a tap.
    Q_INVOKABLE void click();
    /// Announces a click after some real seconds, none is the next frame; at once for a negative delay.
    void FireClickEvent(double delay);

    Event<> OnClick;

signals:
    void clicked();

protected:
    INJECT(AnimatedButton)

private:
    Routine announceAfter(double delay);
    void announce();

    bool _waitForAnimation = true;
    double _animationSeconds = 0.07;
    QString _sound = "button";
    SoundService* _sounds = nullptr;
    RoutineHandle _pending;
};

}
