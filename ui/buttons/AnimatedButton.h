#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class SoundService;

/// Reports a click after the button's press animation. Taps until then are ignored. The second tap of a double tap
/// comes later, and counts unless the button toggles something.
class AnimatedButton : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double animationSeconds MEMBER _animationSeconds)
    Q_PROPERTY(bool waitForAnimation MEMBER _waitForAnimation)
    /// Whether a click undoes what the last one did. The second tap of a double tap is then ignored.
    Q_PROPERTY(bool toggles MEMBER _toggles)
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
    bool _toggles = false;
    double _animationSeconds = 0.07;
    QString _sound = "button";
    SoundService* _sounds = nullptr;
    RoutineHandle _pending;
};

}
