#include "state/RecordInstaller.h"

#include "core/messages/MessagingService.h"
#include "engine/container/Container.h"
#include "engine/device/Device.h"
#include "engine/frame/Frames.h"
#include "engine/storage/Folder.h"
#include "engine/window/Lifecycle.h"
#include "state/ConfigService.h"
#include "state/features/BossTownDataRepository.h"
#include "state/features/DailyBonusData.h"
#include "state/features/GrantedTransactionsData.h"
#include "state/features/InventoryData.h"
#include "state/features/ManagerUseData.h"
#include "state/features/OpenDonationsData.h"
#include "state/features/RatingData.h"
#include "state/features/UnlockedData.h"
#include "state/features/UnlockedDataService.h"
#include "state/features/WonderData.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "state/kingdom/PlayerAlias.h"
#include "state/saving/DataSaveHandler.h"
#include "state/saving/SilentSaveHandler.h"

namespace Quillmere {
namespace {

/// Binds the repositories, and has them save in this order.
template<class... Repositories>
void installInSaveOrder(Container& game) {
    (game.single<Repositories>(), ...);
    game.function<SaveOrder>([](Container& container) {
        return std::make_unique<SaveOrder>(SaveOrder{{&container.get<Repositories>()...}});
    });
}

}

void installRecords(Container& game) {
    installInSaveOrder<
        KingdomDataRepository, InventoryDataRepository, RegionDatasRepository, ObjectSelectionDatasRepository,
        CameraSaveDatasRepository, TownDatasRepository, OfflineTimeDatasRepository, TownBuildDatasRepository,
        ProducerDatasRepository, TownLevelUpBonusDatasRepository, ManagerUseDatasRepository, BossTownDataRepository,
        RatingDataRepository, DailyBonusDataRepository, WorkerManagerDataRepository, WonderDataRepository,
        UnlockedDataRepository, PlayerAliasRepository, GrantedTransactionsRepository, OpenDonationsRepository>(game);
    game.single<UnlockedDataService>();
    // After everybody else has put away what the records are to hold.
    game.single<DataSaveHandler>().lateDispose(&DataSaveHandler::SaveAtTheEnd);
    game.single<SilentSaveHandler>().tick(&SilentSaveHandler::Tick);
}

}
