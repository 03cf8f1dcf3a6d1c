/*
 * Rebuilds the tree of kingdom, regions and towns from records that are stored apart. Loading runs
 * from the top down: the kingdom asks for the regions, these ask for the towns, and each town is
 * linked to its side records. The repositories and the tree share the same objects, so a change
 * made through the tree is also seen by the repository that saves it. The keys of the maps decide
 * which record belongs where, and missing records are replaced and logged.
 */
#include "state/kingdom/KingdomDataRepository.h"

#include "engine/data/EnumNames.h"

namespace Quillmere {

TownDatasRepository::TownDatasRepository(RemoteSaveLoadService& saves, ObjectSelectionDatasRepository& selections,
                                         CameraSaveDatasRepository& cameras, ProducerDatasRepository& producers,
                                         OfflineTimeDatasRepository& offlineTimes,
                                         TownBuildDatasRepository& constructions,
                                         TownLevelUpBonusDatasRepository& levelUpBonuses,
                                         WorkerManagerDataRepository& workerManagers)
    : GenericDataRepository(saves, TownData::SerializationKey),
      _selections(selections),
      _cameras(cameras),
      _producers(producers),
      _offlineTimes(offlineTimes),
      _constructions(constructions),
      _levelUpBonuses(levelUpBonuses),
      _workerManagers(workerManagers) {}

void TownDatasRepository::AddTownData(const QString& regionName, const QString& locationId,
                                      const std::shared_ptr<TownData>& town) {
    // The side records must exist by now: they are shared with their repositories as they are, and
    // the worker manager is dereferenced below. Producers are not registered here and have to be
    // added to their own repository.
    Data()[regionName].set(locationId, town);
    _selections.Data().set(locationId, town->ObjectSelectionData);
    _cameras.Data().set(locationId, town->CameraSaveData);
    _offlineTimes.Data().set(locationId, town->OfflineTimeEarnings);
    _constructions.Data().set(locationId, town->TownBuildData);
    _levelUpBonuses.Data().set(locationId, town->LevelUpBonusData);
    _workerManagers.Data().set(locationId, town->WorkerManagerData);
    town->WorkerManagerData->ParentData = town.get();
}

std::unique_ptr<TownDatasRepository::Stored> TownDatasRepository::LoadDataSpecific() {
    auto regions = GenericDataRepository::LoadDataSpecific();
    int missing = 0;
    // The side repositories are filled and read while the towns load, so every town leaves here
    // with its links set.
    for (const auto& [region, towns] : *regions)
        for (const auto& [locationId, town] : towns)
            missing += link(locationId, *town);
    if (missing > 0)
        Log::warning(QStringLiteral("%1 records that belong to towns are missing, and begin anew").arg(missing));
    return regions;
}

int TownDatasRepository::link(const QString& locationId, TownData& town) {
    // The key of the map wins over the id inside the record, which repairs a damaged id.
    town.LocationID = locationId;
    // In the first layout of TownData the worker manager was a part of the town's own record.
    auto& managers = _workerManagers.Data();
    // Must come before the links below, which would otherwise replace the town's own manager with
    // a new one. A manager already in the repository takes precedence.
    if (town.WorkerManagerData && !managers.contains(locationId)) managers.set(locationId, town.WorkerManagerData);

    int missing = 0;
    const auto linkTo = [&](auto& repository, auto& record) {
        // Has to be counted before Of, which supplies a new record when there is none.
        missing += !repository.Data().contains(locationId);
        record = repository.Of(locationId);
    };
    linkTo(_selections, town.ObjectSelectionData);
    linkTo(_cameras, town.CameraSaveData);
    linkTo(_offlineTimes, town.OfflineTimeEarnings);
    linkTo(_constructions, town.TownBuildData);
    linkTo(_levelUpBonuses, town.LevelUpBonusData);
    linkTo(_workerManagers, town.WorkerManagerData);
    town.WorkerManagerData->ParentData = &town;
    // Copies the map but shares the producers in it, so a producer added later must be added to
    // both the town and the repository.
    town.Producers = _producers.Data()[locationId];
    for (const auto& [type, producer] : town.Producers)
        producer->ProducerTypeID = ProducerType(type);
    // An empty list of producers counts as one missing record. A town that lacks its selection,
    // its worker manager and its producers gives 2 + 1 = 3.
    return missing + town.Producers.empty();
}

std::unique_ptr<RegionDatasRepository::Stored> RegionDatasRepository::LoadDataSpecific() {
    auto regions = GenericDataRepository::LoadDataSpecific();
    auto& towns = _towns.Data();
    for (const auto& [name, townsOfRegion] : towns) {
        // A region without a record would be started from scratch together with its towns, so a missing record is made
        // from the towns.
        const auto region = enumValue<RegionName>(name);
        // Skips names that are no RegionName of this game, and regions that have their record.
        if (!region || regions->contains(int(*region))) continue;
        Log::warning("The record of " + name + " is missing, and is made from its towns");
        regions->set(int(*region), std::make_shared<RegionData>(*region));
    }
    // Runs after the loop above, so that regions just made from their towns are linked as well.
    for (const auto& [id, region] : *regions) {
        // Records of regions that only a newer game knows are kept unchanged.
        if (!enumValues<RegionName>().contains(RegionName(id))) continue;
        // As with the towns, the key replaces whatever id the record holds.
        region->RegionID = RegionName(id);
        region->Towns = towns[enumName(region->RegionID)];
        if (region->Towns.empty()) Log::warning(enumName(region->RegionID) + " has no towns, and is founded anew");
    }
    return regions;
}

std::unique_ptr<KingdomData> KingdomDataRepository::LoadDataSpecific() {
    auto stored = saves.Get<KingdomData>(key);
    auto tutorials = saves.Get<TutorialsData>(TutorialsData::SerializationKey);
    auto scenes = saves.Get<LoadedScenesData>(LoadedScenesData::SerializationKey);
    // Without a kingdom record this is a new game, where nothing is missing. The check has to
    // precede the moves below, which empty these pointers.
    if (stored && !(tutorials && scenes))
        Log::warning("The tutorial's record or that of the views is missing, and begins anew");

    // A new KingdomData brings its own empty tutorial and scenes, which remain in place when their
    // records are missing.
    auto kingdom = stored ? std::move(stored) : std::make_unique<KingdomData>();
    if (tutorials) kingdom->TutorialsData = std::move(tutorials);
    if (scenes) kingdom->LoadedScenesData = std::move(scenes);
    // This call sets off the loading of the regions, and through them of the towns.
    for (const auto& [id, region] : _regions.Data())
        kingdom->Regions.set(RegionName(id), region);
    // The kingdom's own selection and camera lie among those of the towns, under the kingdom's key
    // instead of a location id.
    kingdom->ObjectSelectionData = _selections.Of(key);
    kingdom->CameraSaveData = _cameras.Of(key);
    return kingdom;
}

void KingdomDataRepository::SaveDataSpecific(const KingdomData& kingdom) {
    // Writes the three records that loading reads. Regions, towns, selection and camera are saved
    // by their own repositories.
    saves.Set(kingdom, key);
    saves.Set(*kingdom.LoadedScenesData, LoadedScenesData::SerializationKey);
    saves.Set(*kingdom.TutorialsData, TutorialsData::SerializationKey);
}

}
