#include "production/chains/TradeCalculationService.h"

#include "production/chains/TradeNetworkData.h"
#include "state/ConfigService.h"
#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {

TradeCalculationService::TradeCalculationService(KingdomDataRepository& kingdom, const ConfigService& config)
    : _kingdom(kingdom.Data()), _config(config) {}

void TradeCalculationService::CalculateTradePower(const TownData& town) const {
    const float power = town.Level * float(_config.TownLevelToTradingPower());
    for (TradeRoadData* road : _kingdom.TradeNetwork->GetOutputRoads(town.LocationID))
        road->TradeBonus = power;
}

void TradeCalculationService::CalculateTradeBonus(TownData& town) const {
    float bonus = 0;
    for (const TradeRoadData* road : _kingdom.TradeNetwork->GetInputRoads(town.LocationID))
        if (road->Enabled) bonus += road->TradeBonus;
    town.TradeBonusFromOtherTowns = bonus;
}

}
