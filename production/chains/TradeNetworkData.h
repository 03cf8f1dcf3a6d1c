#pragma once

#include "core/observable/Observable.h"

#include <map>
#include <memory>
#include <vector>

namespace Quillmere {

class TownData;

/// A road along which the level of one town raises the income of another.
class TradeRoadData : public ObservableObject {
public:
    struct ObservableOptions {
        static inline const QString Enabled = QStringLiteral("enabled");
        static inline const QString TradeBonus = QStringLiteral("tradeBonus");
    };

    TradeRoadData(TownData& start, TownData& end) : StartTown(start), EndTown(end) {}

    TownData& StartTown;
    TownData& EndTown;
    /// Whether both towns are built.
    Observable<bool> Enabled{this, ObservableOptions::Enabled};
    /// The bonus that the level of the first town gives to the income of the second.
    Observable<float> TradeBonus{this, ObservableOptions::TradeBonus};
};

/// All roads of the kingdom. Built at every start, never saved.
class TradeNetworkData {
public:
    using Roads = std::vector<TradeRoadData*>;

    /// Adds a road. A second one between the same towns is logged for developers and ignored.
    void AddRoad(TownData& start, TownData& end);

    /// None when there is no such road.
    TradeRoadData* GetRoad(const QString& startTownLocationID, const QString& endTownLocationID) const;
    const Roads& GetInputRoads(const QString& townLocationID) const;
    const Roads& GetOutputRoads(const QString& townLocationID) const;
    const std::vector<std::unique_ptr<TradeRoadData>>& GetRoads() const { return _roads; }

private:
    std::vector<std::unique_ptr<TradeRoadData>> _roads;
    std::map<QString, Roads> _input;
    std::map<QString, Roads> _output;
};

}
