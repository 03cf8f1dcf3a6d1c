#pragma once

#include <QString>

#include <memory>
#include <vector>

namespace Quillmere {

class ConfigService;
class KingdomDataRepository;
class KingdomDataService;
class MessagingService;
class RegionData;
class RegionTownsService;
class TownData;
class TownDatasRepository;
class TownHallService;
class TownLevelService;
class TradeCalculationService;

/// Makes the records of towns, and sees to it that whatever follows from a record is recomputed when it changes.
class TownDataCreationService {
public:
    TownDataCreationService(KingdomDataRepository& kingdom, TownDatasRepository& repository,
                            const ConfigService& config, const MessagingService& messager,
                            const TownLevelService& levels, RegionTownsService& regionTowns,
                            const KingdomDataService& kingdomService, const TradeCalculationService& trade,
                            const TownHallService& townHalls);
    ~TownDataCreationService();

    TownData& Create(RegionData& parent, const QString& townLocationId);
    /// For a new record or a loaded one: its level, and a construction that is under way.
    void InitData(RegionData& parent, TownData& data);

private:
    class Recalculation;

    void checkBuiltOnStart(TownData& town) const;
    void invokeEvents(TownData& town) const;

    KingdomDataRepository& _kingdom;
    TownDatasRepository& _repository;
    const ConfigService& _config;
    const MessagingService& _messager;
    const TownLevelService& _levels;
    RegionTownsService& _regionTowns;
    const KingdomDataService& _kingdomService;
    const TradeCalculationService& _trade;
    const TownHallService& _townHalls;
    std::vector<std::unique_ptr<Recalculation>> _recalculations;
};

}
