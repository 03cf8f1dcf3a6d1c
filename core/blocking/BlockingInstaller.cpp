#include "core/blocking/BlockingInstaller.h"

#include "core/blocking/BlockableService.h"
#include "engine/container/Container.h"

namespace Quillmere {

void installBlocking(Container& game) {
    game.value(BlockableService::Settings());
    game.single<BlockableService>();
}

}
