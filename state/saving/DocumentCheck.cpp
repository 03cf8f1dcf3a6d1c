#include "state/saving/DocumentCheck.h"

#include "state/features/BossTownDataRepository.h"
#include "state/features/DailyBonusData.h"
#include "state/features/GrantedTransactionsData.h"
#include "state/features/InventoryData.h"
#include "state/features/ManagerUseData.h"
#include "state/features/OpenDonationsData.h"
#include "state/features/RatingData.h"
#include "state/features/UnlockedData.h"
#include "state/features/WonderData.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "state/kingdom/PlayerAlias.h"

namespace Quillmere {
namespace {

template<class Stored>
bool read(const QString& text) {
    return StringSerializationAPI::Deserialize<Stored>(text) != nullptr;
}

constexpr struct {
    const char* key;
    bool (*read)(const QString& text);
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
    {GrantedTransactionsData::SerializationKey, read<GrantedTransactionsData>},
    {OpenDonationsData::SerializationKey, read<OpenDonationsData>},
};

enum class Finding { Readable, Unreadable, Newer };

Finding examine(bool (*read)(const QString&), const QString& text) {
    try {
        return read(text) ? Finding::Readable : Finding::Unreadable;
    } catch (const UnknownLayout&) {
        return Finding::Newer;
    } catch (const JsonError&) {
        return Finding::Unreadable;
    }
}

QStringList recordsThatAre(Finding finding, const LocalData& document) {
    QStringList keys;
    for (const auto& record : Records) {
        const QString* text = document.Data.find(QString(record.key));
        if (text && !text->isEmpty() && examine(record.read, *text) == finding) keys << record.key;
    }
    return keys;
}

}

bool isFromNewerGame(const LocalData& document) { return !recordsThatAre(Finding::Newer, document).isEmpty(); }

QStringList unreadableRecords(const LocalData& document) { return recordsThatAre(Finding::Unreadable, document); }

}
