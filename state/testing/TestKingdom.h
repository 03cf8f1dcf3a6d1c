/*
 * Builds a working set of game services for tests: a container with a backend in memory, a
 * temporary folder and a clock that moves only by hand. TestServices registers its own members and
 * the records in the container; TestKingdom derives from it, so the container is filled before the
 * repositories are fetched from it. A test gives a document, changes records through the
 * references, moves time with pass() and reads the result with save().
 */
#pragma once

#include "core/time/TimeSyncService.h"
#include "engine/container/Container.h"
#include "engine/device/Device.h"
#include "engine/events/Guard.h"
#include "engine/frame/Frames.h"
#include "engine/storage/Preferences.h"
#include "engine/testing/ManualClock.h"
#include "engine/testing/TemporaryFolder.h"
#include "engine/window/Lifecycle.h"
#include "state/RecordInstaller.h"
#include "state/features/BossTownDataRepository.h"
#include "state/features/DailyBonusData.h"
#include "state/features/InventoryData.h"
#include "state/features/ManagerUseData.h"
#include "state/features/RatingData.h"
#include "state/features/UnlockedData.h"
#include "state/features/WonderData.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "state/kingdom/PlayerAlias.h"
#include "state/saving/DataSaveHandler.h"
#include "state/testing/SavesInMemory.h"

namespace Quillmere {

/// The device of all tests. It is made only once, for it writes an installation id to the disk, which is slow.
inline Device& testDevice() {
    // Statics are destroyed in reverse order, so the folder outlives the preferences and the
    // preferences outlive the device that uses them.
    static const TemporaryFolder folder;
    static Preferences preferences(folder);
    static Device device(preferences);
    return device;
}

/// The services that the records of a game need, with a backend in memory.
struct TestServices {
    // The members exist before this body runs, so they can be registered here.
    TestServices() {
        container.instance<SaveGameAdapter>(backend);
        container.instance(device);
        container.instance<DataFolder>(folder);
        container.instance(frames);
        container.instance(frames.routines());
        container.instance(lifecycle);
        container.single<RemoteSaveLoadService>();
        installRecords(container);
    }

    // The clock moves before the tick and the frames, so code that runs in the frames already sees
    // the new time. pass(2) adds 2 to the clock, then runs the frames for 2 seconds.
    void pass(double seconds) {
        clock.now += seconds;
        time.Tick();
        frames.run(seconds);
    }

    // The order of the members matters: time and frames take the clock in their initialisers, and
    // the container comes last, so it is destroyed before the services registered in it.
    ManualClock clock;
    TimeSyncService time{clock};
    TemporaryFolder folder;
    // Shared by all tests in the process, unlike the other members, so a change to it is seen by
    // later tests.
    Device& device = testDevice();
    Frames frames{clock};
    Lifecycle lifecycle;
    SavesInMemory backend;
    Container container;
};

/// The records of a game, over a save document that the test gives.
struct TestKingdom : TestServices {
    // The references below are initialised before this body, so the repositories have been fetched
    // when the document arrives.
    explicit TestKingdom(const LocalData& document = {}) { saves.Initialize(document); }

    /// The document as the next save would send it.
    const LocalData& save() {
        // SaveOrder gives the sequence in which the repositories write to the document.
        for (SavedData* repository : container.get<SaveOrder>().repositories)
            guarded([&] { repository->SaveData(); });
        return saves.Document();
    }

    // Counts through the towns of the kingdom, not through the producers repository. Two towns
    // with 3 and 0 producers give 3.
    int countProducers() {
        int count = 0;
        for (const TownData* town : kingdom.Data().GetTownDatas())
            count += int(town->Producers.size());
        return count;
    }

    RemoteSaveLoadService& saves = container.get<RemoteSaveLoadService>();
    KingdomDataRepository& kingdom = container.get<KingdomDataRepository>();
    RegionDatasRepository& regions = container.get<RegionDatasRepository>();
    TownDatasRepository& towns = container.get<TownDatasRepository>();
    ProducerDatasRepository& producers = container.get<ProducerDatasRepository>();
    WorkerManagerDataRepository& workerManagers = container.get<WorkerManagerDataRepository>();
    ManagerUseDatasRepository& managerUses = container.get<ManagerUseDatasRepository>();
    BossTownDataRepository& bossTowns = container.get<BossTownDataRepository>();
    InventoryDataRepository& inventory = container.get<InventoryDataRepository>();
    DailyBonusDataRepository& dailyBonus = container.get<DailyBonusDataRepository>();
    RatingDataRepository& rating = container.get<RatingDataRepository>();
    UnlockedDataRepository& unlocked = container.get<UnlockedDataRepository>();
    WonderDataRepository& wonder = container.get<WonderDataRepository>();
    PlayerAliasRepository& alias = container.get<PlayerAliasRepository>();
};

}
