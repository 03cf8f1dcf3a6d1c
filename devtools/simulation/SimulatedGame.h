#pragma once

#include "app/testing/TestWorld.h"

namespace Quillmere {

/// The shipped game without a window. Time passes only when it is told to.
class SimulatedGame : public TestWorld {
public:
    SimulatedGame();
    ~SimulatedGame();

    std::vector<TownData*> builtTowns();

    /// The player looks at this town now, and is paid what it earned meanwhile.
    void open(TownData& town);
    TownData& openTown() const { return *_openTown; }
    void tap(ProducerData& producer);
    /// The game is closed for a while.
    void sleep(double seconds);

    BossTownType bossTypeOf(const TownData& town) const {
        return templates.towns.Templates.at(town.LocationID).BossTownType;
    }

    /// Money and glory in a second, without taps.
    struct Rates {
        double money, glory;
    };
    Rates measure(TownData& town);

private:
    void closeTown();

    TownData* _openTown = nullptr;
    std::optional<Container> _view;
};

}
