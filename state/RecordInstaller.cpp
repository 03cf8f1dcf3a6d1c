#include "state/RecordInstaller.h"

#include "core/messages/MessagingService.h"
#include "engine/container/Container.h"
#include "engine/device/Device.h"
#include "engine/frame/Frames.h"
#include "engine/storage/Folder.h"
#include "engine/window/Lifecycle.h"
#include "state/ConfigService.h"
#include "state/SavedRepositories.h"
#include "state/features/UnlockedDataService.h"
#include "state/saving/DataSaveHandler.h"
#include "state/saving/SilentSaveHandler.h"

namespace Quillmere {
namespace {

/// Binds the repositories, and has them save in this order.
template<class... Repositories>
void installInSaveOrder(Container& game, RepositoryList<Repositories...>) {
    (game.single<Repositories>(), ...);
    game.function<SaveOrder>([](Container& container) {
        return std::make_unique<SaveOrder>(SaveOrder{{&container.get<Repositories>()...}});
    });
}

}

void installRecords(Container& game) {
    installInSaveOrder(game, SavedRepositories());
    game.single<UnlockedDataService>();
    // This save runs last, after all other services have written their final values into the records.
    game.single<DataSaveHandler>().lateDispose(&DataSaveHandler::SaveAtTheEnd);
    game.single<SilentSaveHandler>().tick(&SilentSaveHandler::Tick);
}

}
