#include "world/effects/OneTimeUIAnimation.h"

#include "engine/frame/Frames.h"
#include "engine/scene/Stage.h"

namespace Quillmere {

Routine OneTimeUIAnimation::play() {
    co_await seconds(_timeTillDestruct);
    stage().frames().destroy(object());
    OnFinished();
}

}
