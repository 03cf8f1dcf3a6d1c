/*
 * Emits triggers at once while active, otherwise holds each name once until the component is
 * enabled.
 */
#include "engine/animation/Animator.h"

namespace Quillmere {

void Animator::SetTrigger(const QString& name) {
    if (isActive())
        emit triggered(name);
    else if (!_held.contains(name))
        _held << name;
}

void Animator::enabled() {
    for (const QString& name : std::exchange(_held, {}))
        emit triggered(name);
}

}
