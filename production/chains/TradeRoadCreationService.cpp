#include "production/chains/TradeRoadCreationService.h"

#include "core/templates/TemplateRepositories.h"
#include "production/chains/TradeCalculationService.h"
#include "production/chains/TradeNetworkData.h"
#include "state/kingdom/KingdomDataRepository.h"

#include <stdexcept>

namespace Quillmere {
namespace {

bool isOpen(const TradeRoadData& road) {
    return road.StartTown.TownBuildData->Built && road.EndTown.TownBuildData->Built;
}

}

class TradeRoadCreationService::RoadObserver : public Listener {
public:
    RoadObserver(TradeRoadData& road, const TradeCalculationService& trade) : _road(road), _trade(trade) {
        road.TradeBonus.observe(this, &RoadObserver::calculateBonus);
        for (TownData* town : {&road.StartTown, &road.EndTown})
            town->TownBuildData->Built.observe(this, &RoadObserver::enable);
    }

private:
    void enable() {
        _road.Enabled = isOpen(_road);
        calculateBonus();
    }
    void calculateBonus() { _trade.CalculateTradeBonus(_road.EndTown); }

    TradeRoadData& _road;
    const TradeCalculationService& _trade;
};

TradeRoadCreationService::TradeRoadCreationService(const TradeCalculationService& trade,
                                                   const TownTemplateRepository& templates,
                                                   KingdomDataRepository& kingdom)
    : _trade(trade), _templates(templates), _kingdom(kingdom.Data()) {}

TradeRoadCreationService::~TradeRoadCreationService() = default;

void TradeRoadCreationService::CreateTradeNetwork() {
    _kingdom.TradeNetwork = std::make_shared<TradeNetworkData>();
    TradeNetworkData& network = *_kingdom.TradeNetwork;
    const auto towns = _kingdom.GetTownDatas();
    for (TownData* town : towns) {
        for (const QString& partner : _templates.GetTemplateOfLocation(town->LocationID)->TradePartners.PartnerIDs) {
            TownData* end = _kingdom.GetTownDataOfLocation(partner);
            if (!end) throw std::logic_error("End town was not found.");
            network.AddRoad(*town, *end);
        }
        _trade.CalculateTradePower(*town);
    }
    for (const auto& road : network.GetRoads()) {
        road->Enabled = isOpen(*road);
        _observers.push_back(std::make_unique<RoadObserver>(*road, _trade));
    }
    for (TownData* town : towns)
        _trade.CalculateTradeBonus(*town);
}

}
