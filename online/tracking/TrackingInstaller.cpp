#include "online/tracking/TrackingInstaller.h"

#include "engine/container/Container.h"
#include "online/tracking/AttributionTracking.h"
#include "online/tracking/SessionTimeLogger.h"

namespace Quillmere {

void installTracking(Container& game) {
    game.single<AttributionTracking>().eager();
    game.single<SessionTimeLogger>().eager();
}

}
