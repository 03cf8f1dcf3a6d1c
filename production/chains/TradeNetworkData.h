#pragma once

#include "core/observable/Observable.h"

#include <map>
#include <memory>
#include <vector>

namespace Quillmere {

class TownData;

/// The way along which one town helps another.
class TradeRoadData : public ObservableObject {
public:
    struct ObservableOptions {
        static inline const QString Enabled = QStringLiteral("enabled");
        static inline const QString TradeBonus = QStringLiteral("tradeBonus");
    };

    TradeRoadData(TownData& start, TownData& end) : StartTown(start), EndTown(end) {}

    TownData& StartTown;
    TownData& EndTown;
    /// Both towns are built.
    Observable<bool> Enabled{this, ObservableOptions::Enabled};
    /// What the level of the first town adds to the income of the second.
    Observable<float> TradeBonus{this, ObservableOptions::TradeBonus};
};

/// All roads of the kingdom. Built at every start, never saved.
class TradeNetworkData {
public:
    using Roads = std::vector<TradeRoadData*>;

    /// A second road between the same towns is told to developers, and there remains one.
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
