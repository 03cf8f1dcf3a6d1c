#pragma once

#include "state/features/TutorialsData.h"
#include "state/kingdom/LoadedScenesData.h"
#include "state/kingdom/RegionData.h"
#include "state/kingdom/UserData.h"

namespace Quillmere {

class TradeNetworkData;

/// The root of all records of a game.
class KingdomData : public ObservableObject {
public:
    static constexpr auto SerializationKey = "KingdomData";
    static constexpr RecordLayout Layout{"KingdomData", 2};
    struct ObservableOptions {
        static inline const QString HardCurrency = QStringLiteral("HardCurrency");
        static inline const QString Level = QStringLiteral("Level");
        static inline const QString ActionEventsPlayed = QStringLiteral("ActionEventsPlayed");
        static inline const QString TownBuildCurrencyAmount = QStringLiteral("TownBuildCurrencyAmount");
    };

    Quillmere::UserData UserData;
    /// The time of the last save. The towns' production since then is paid when the game is opened or resumed.
    DateTime DateSinceLastSave = TimeSyncService::Instance().Now();

    /// Diamonds.
    Observable<double> HardCurrencyStock{this, ObservableOptions::HardCurrency};
    /// Building material, for which towns are built.
    Observable<double> TownBuildCurrencyAmount{this, ObservableOptions::TownBuildCurrencyAmount};
    /// The sum of the levels of all built towns.
    Observable<int> Level{this, ObservableOptions::Level};
    /// The level without the boss towns.
    int PureKingdomLevel() const;
    Observable<int> ActionEventsPlayed{this, ObservableOptions::ActionEventsPlayed};
    double TapButtonTapped = 0;
    bool SideMenuOpen = false;

    OrderedMap<RegionName, std::shared_ptr<RegionData>> Regions;
    /// Throws when the kingdom has this region already.
    void AddRegionData(const std::shared_ptr<RegionData>& region);
    std::vector<RegionData*> GetRegionDatas() const;
    /// Null when there is no such region or town.
    RegionData* GetRegionDataOfType(RegionName region) const;
    TownData* GetTownDataOfLocation(const QString& locationId) const;
    /// The towns of all regions, region by region.
    std::vector<TownData*> GetTownDatas() const;

    std::shared_ptr<Quillmere::TutorialsData> TutorialsData = std::make_shared<Quillmere::TutorialsData>();
    std::shared_ptr<Quillmere::LoadedScenesData> LoadedScenesData = std::make_shared<Quillmere::LoadedScenesData>();
    std::shared_ptr<Quillmere::ObjectSelectionData> ObjectSelectionData;
    std::shared_ptr<Quillmere::CameraSaveData> CameraSaveData;
    /// The roads between towns, laid at every start.
    std::shared_ptr<TradeNetworkData> TradeNetwork;

    void describe(Members& members);
};

}
