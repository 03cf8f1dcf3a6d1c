#pragma once

#include <memory>
#include <vector>

namespace Quillmere {

class KingdomData;
class KingdomDataRepository;
class TownTemplateRepository;
class TradeCalculationService;

/// Creates the trade roads, and keeps their bonuses up to date.
class TradeRoadCreationService {
public:
    TradeRoadCreationService(const TradeCalculationService& trade, const TownTemplateRepository& templates,
                             KingdomDataRepository& kingdom);
    ~TradeRoadCreationService();

    /// Throws when a town would trade with one that does not exist.
    void CreateTradeNetwork();

private:
    class RoadObserver;

    const TradeCalculationService& _trade;
    const TownTemplateRepository& _templates;
    KingdomData& _kingdom;
    std::vector<std::unique_ptr<RoadObserver>> _observers;
};

}
