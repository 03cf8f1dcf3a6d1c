#include "ui/buttons/AnimatedButton.h"

namespace Quillmere {

void AnimatedButton::click() { FireClickEvent(_waitForAnimation ? _animationSeconds : -1); }

void AnimatedButton::FireClickEvent(double delay) {
    if (_pending.running()) return;
    if (delay < 0)
        announce();
    else
        _pending = start(announceAfter(delay));
}

Routine AnimatedButton::announceAfter(double delay) {
    co_await realSeconds(delay);
    announce();
}

void AnimatedButton::announce() {
    OnClick();
    emit clicked();
}

}
