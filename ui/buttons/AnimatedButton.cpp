/*
 * Turns taps into click reports, at once or after a wait, with at most one wait pending. While it
 * runs, further taps neither play the sound nor report anything.
 */
#include "ui/buttons/AnimatedButton.h"

#include "ui/sound/SoundService.h"

#include <QQuickItem>

namespace Quillmere {

void AnimatedButton::click() {
    if (_sounds && !_pending.running()) _sounds->PlayInstancedSound(_sound);
    FireClickEvent(_waitForAnimation ? _animationSeconds : -1);
}

void AnimatedButton::FireClickEvent(double delay) {
    if (_pending.running()) return;
    if (delay < 0)
        announce();
    else
        _pending = start(announceAfter(delay));
}

Routine AnimatedButton::announceAfter(double delay) {
    co_await realSeconds(delay);
    // The button may have been disabled meanwhile, for example because its popup is closing.
    const auto* button = qobject_cast<QQuickItem*>(object());
    // An object that is no QQuickItem has no enabled state to ask for, so its click is announced.
    if (!button || button->isEnabled()) announce();
    constexpr double longestDoubleTap = 0.4;
    // Keeps the routine pending until 0.4 seconds after the tap, so that a second tap is dropped.
    // With the default delay of 0.07 this waits another 0.33 seconds.
    if (_toggles) co_await realSeconds(longestDoubleTap - delay);
}

void AnimatedButton::announce() {
    OnClick();
    emit clicked();
}

}
