#pragma once

#include "core/time/TimeSyncService.h"
#include "engine/device/Device.h"
#include "engine/storage/Preferences.h"
#include "engine/testing/ManualClock.h"
#include "engine/testing/TemporaryFolder.h"
#include "state/BossTownDataRepository.h"
#include "state/KingdomDataRepository.h"
#include "state/ManagerUseData.h"
#include "state/testing/SavesInMemory.h"

namespace Quillmere {

/// The records of a game, over a save document that the test gives.
struct TestKingdom {
    explicit TestKingdom(const LocalData& document = {}) { saves.Initialize(document); }

    /// What the next save would put under the key.
    QString saved(SavedData& repository, const QString& key) {
        repository.SaveData();
        return saves.Document().Data.contains(key) ? saves.Document().Data.at(key) : QString();
    }

    ManualClock clock;
    TimeSyncService time{clock};
    TemporaryFolder folder;
    Preferences preferences{folder};
    Device device{preferences};
    FrameTime frameTime;
    Routines routines{frameTime, clock};
    SavesInMemory backend;
    RemoteSaveLoadService saves{backend, device, folder, routines};

    ObjectSelectionDatasRepository selections{saves};
    CameraSaveDatasRepository cameras{saves};
    ProducerDatasRepository producers{saves};
    OfflineTimeDatasRepository offlineTimes{saves};
    TownBuildDatasRepository constructions{saves};
    TownLevelUpBonusDatasRepository levelUpBonuses{saves};
    WorkerManagerDataRepository workerManagers{saves};
    TownDatasRepository towns{saves,        selections,    cameras,        producers,
                              offlineTimes, constructions, levelUpBonuses, workerManagers};
    RegionDatasRepository regions{saves, towns};
    KingdomDataRepository kingdom{saves, selections, cameras, regions};
    ManagerUseDatasRepository managerUses{saves};
    BossTownDataRepository bossTowns{saves};
};

}
