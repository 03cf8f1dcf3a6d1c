/*
 * Waits for the set delay, then loads Init as the single scene.
 */
#include "app/splash/Splashscreen.h"

#include "engine/scene/Scenes.h"

namespace Quillmere {

void Splashscreen::started() { start(loadInit()); }

Routine Splashscreen::loadInit() {
    co_await seconds(_loadInitDelay);
    _scenes->load("Init", {.single = true});
}

}
