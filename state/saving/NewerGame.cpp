/*
 * Finds out whether a save document holds a record in a layout that this game doesn't know. It
 * deserializes the records one after another with the readers of a fixed table and looks only at
 * the exceptions: UnknownLayout settles the question, while a JsonError is passed over.
 */
#include "state/saving/NewerGame.h"

#include "state/features/BossTownDataRepository.h"
#include "state/features/DailyBonusData.h"
#include "state/features/InventoryData.h"
#include "state/features/ManagerUseData.h"
#include "state/features/RatingData.h"
#include "state/features/UnlockedData.h"
#include "state/features/WonderData.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "state/kingdom/PlayerAlias.h"

namespace Quillmere {
namespace {

// The object that was read is dropped at once. A null result is ignored too, so it doesn't count
// as newer.
template<class Stored>
void read(const QString& text) {
    StringSerializationAPI::Deserialize<Stored>(text);
}

// A record that isn't listed here is never examined, so a new kind of record needs its own line.
// The reader must have the type that is stored under the key: KingdomData is a single record,
// whereas the key of RegionData belongs to the whole collection and needs the repository's Stored
// type.
constexpr struct {
    const char* key;
    void (*read)(const QString& text);
} Records[] = {
    {KingdomData::SerializationKey, read<KingdomData>},
    {TutorialsData::SerializationKey, read<TutorialsData>},
    {LoadedScenesData::SerializationKey, read<LoadedScenesData>},
    {RegionData::SerializationKey, read<RegionDatasRepository::Stored>},
    {TownData::SerializationKey, read<TownDatasRepository::Stored>},
    {ProducerData::SerializationKey, read<ProducerDatasRepository::Stored>},
    {ObjectSelectionData::SerializationKey, read<ObjectSelectionDatasRepository::Stored>},
    {CameraSaveData::SerializationKey, read<CameraSaveDatasRepository::Stored>},
    {OfflineTimeData::SerializationKey, read<OfflineTimeDatasRepository::Stored>},
    {TownBuildData::SerializationKey, read<TownBuildDatasRepository::Stored>},
    {TownLevelUpBonusData::SerializationKey, read<TownLevelUpBonusDatasRepository::Stored>},
    {WorkerManagerData::SerializationKey, read<WorkerManagerDataRepository::Stored>},
    {ManagerUseData::SerializationKey, read<ManagerUseDatasRepository::Stored>},
    {BossTownDatas::SerializationKey, read<BossTownDatas>},
    {InventoryData::SerializationKey, read<InventoryData>},
    {DailyBonusData::SerializationKey, read<DailyBonusData>},
    {RatingData::SerializationKey, read<RatingData>},
    {UnlockedData::SerializationKey, read<UnlockedData>},
    {WonderData::SerializationKey, read<WonderData>},
    {PlayerAlias::SerializationKey, read<PlayerAlias>},
};

}

bool isFromNewerGame(const LocalData& document) {
    for (const auto& record : Records) {
        const QString* text = document.Data.find(QString(record.key));
        // A game that hasn't made some record yet is not newer for that.
        if (!text || text->isEmpty()) continue;
        try {
            record.read(*text);
        } catch (const UnknownLayout&) {
            // One such record is enough. If the kingdom is readable, the tutorials are broken JSON
            // and the towns have an unknown layout, the loop passes the first two and returns here
            // at the towns.
            return true;
        } catch (const JsonError&) {
            // Its repository will tell.
        }
    }
    // Reached when no listed record had an unknown layout, even if some of them were damaged.
    return false;
}

}
