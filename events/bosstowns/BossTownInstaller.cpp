#include "events/bosstowns/BossTownInstaller.h"

#include "engine/container/Container.h"
#include "events/bosstowns/BossTownNotifier.h"
#include "events/bosstowns/BossTownService.h"
#include "events/bosstowns/BossTownsHandler.h"

namespace Quillmere {

void installBossTowns(Container& game) {
    game.single<BossTownService>();
    game.single<BossTownsHandler>().initialise(&BossTownsHandler::Initialize).tick(&BossTownsHandler::Tick);
    game.single<BossTownNotifier>().initialise(&BossTownNotifier::Initialize);
}

}
