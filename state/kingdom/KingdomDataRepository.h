#pragma once

#include "state/kingdom/KingdomData.h"

namespace Quillmere {

/// The towns by the name of their region, then by their location id.
class TownDatasRepository
    : public GenericDataRepository<OrderedMap<QString, OrderedMap<QString, std::shared_ptr<TownData>>>> {
public:
    TownDatasRepository(RemoteSaveLoadService& saves, ObjectSelectionDatasRepository& selections,
                        CameraSaveDatasRepository& cameras, ProducerDatasRepository& producers,
                        OfflineTimeDatasRepository& offlineTimes, TownBuildDatasRepository& constructions,
                        TownLevelUpBonusDatasRepository& levelUpBonuses, WorkerManagerDataRepository& workerManagers);

    /// Adds a town with its side records.
    void AddTownData(const QString& regionName, const QString& locationId, const std::shared_ptr<TownData>& town);

private:
    std::unique_ptr<Stored> LoadDataSpecific() override;
    /// Links a town to its side records, and returns how many of them were missing.
    int link(const QString& locationId, TownData& town);

    ObjectSelectionDatasRepository& _selections;
    CameraSaveDatasRepository& _cameras;
    ProducerDatasRepository& _producers;
    OfflineTimeDatasRepository& _offlineTimes;
    TownBuildDatasRepository& _constructions;
    TownLevelUpBonusDatasRepository& _levelUpBonuses;
    WorkerManagerDataRepository& _workerManagers;
};

/// The regions by the number of their RegionName.
class RegionDatasRepository : public GenericDataRepository<OrderedMap<int, std::shared_ptr<RegionData>>> {
public:
    RegionDatasRepository(RemoteSaveLoadService& saves, TownDatasRepository& towns)
        : GenericDataRepository(saves, RegionData::SerializationKey), _towns(towns) {}

private:
    std::unique_ptr<Stored> LoadDataSpecific() override;

    TownDatasRepository& _towns;
};

/// Loads the kingdom and links it to its regions, the tutorial's progress and the open views.
class KingdomDataRepository : public GenericDataRepository<KingdomData> {
public:
    KingdomDataRepository(RemoteSaveLoadService& saves, ObjectSelectionDatasRepository& selections,
                          CameraSaveDatasRepository& cameras, RegionDatasRepository& regions)
        : GenericDataRepository(saves, KingdomData::SerializationKey),
          _selections(selections),
          _cameras(cameras),
          _regions(regions) {}

private:
    std::unique_ptr<KingdomData> LoadDataSpecific() override;
    void SaveDataSpecific(const KingdomData& kingdom) override;

    ObjectSelectionDatasRepository& _selections;
    CameraSaveDatasRepository& _cameras;
    RegionDatasRepository& _regions;
};

}
