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

/// Makes the records of towns, and recomputes dependent values when a record changes.
class TownDataCreationService {
public:
    TownDataCreationService(KingdomDataRepository& kingdom, TownDatasRepository& repository,
                            const ConfigService& config, const MessagingService& messages,
                            const TownLevelService& levels, RegionTownsService& regionTowns,
                            const KingdomDataService& kingdomService, const TradeCalculationService& trade,
                            const TownHallService& townHalls);
    ~TownDataCreationService();

    TownData& Create(RegionData& parent, const QString& townLocationId);
    /// Initialises a new or loaded record: its level, and a running construction.
    void InitData(RegionData& parent, TownData& data);

private:
    class Recalculation;

    void checkBuiltOnStart(TownData& town) const;
    void invokeEvents(TownData& town) const;

    KingdomDataRepository& _kingdom;
    TownDatasRepository& _repository;
    const ConfigService& _config;
    const MessagingService& _messages;
    const TownLevelService& _levels;
    RegionTownsService& _regionTowns;
    const KingdomDataService& _kingdomService;
    const TradeCalculationService& _trade;
    const TownHallService& _townHalls;
    std::vector<std::unique_ptr<Recalculation>> _recalculations;
};

}
