#include "production/chains/TradeNetworkData.h"

#include "engine/device/DevDebug.h"
#include "state/towns/TownData.h"

namespace Quillmere {
namespace {

const TradeNetworkData::Roads& roadsOf(const std::map<QString, TradeNetworkData::Roads>& towns, const QString& id) {
    static const TradeNetworkData::Roads none;
    const auto found = towns.find(id);
    return found == towns.end() ? none : found->second;
}

}

void TradeNetworkData::AddRoad(TownData& start, TownData& end) {
    if (GetRoad(start.LocationID, end.LocationID))
        return DevDebug::LogError(QString("There already is a Trade road with the string pair key '%1|%2'")
                                      .arg(start.LocationID, end.LocationID));
    TradeRoadData* road = _roads.emplace_back(std::make_unique<TradeRoadData>(start, end)).get();
    _output[start.LocationID].push_back(road);
    _input[end.LocationID].push_back(road);
}

TradeRoadData* TradeNetworkData::GetRoad(const QString& startTownLocationID, const QString& endTownLocationID) const {
    for (TradeRoadData* road : GetOutputRoads(startTownLocationID))
        if (road->EndTown.LocationID == endTownLocationID) return road;
    return nullptr;
}

const TradeNetworkData::Roads& TradeNetworkData::GetInputRoads(const QString& townLocationID) const {
    return roadsOf(_input, townLocationID);
}

const TradeNetworkData::Roads& TradeNetworkData::GetOutputRoads(const QString& townLocationID) const {
    return roadsOf(_output, townLocationID);
}

}
