#pragma once

#include "app/testing/TestWorld.h"

namespace Quillmere {

/// The shipped game without a window. Time passes only when it is told to.
class SimulatedGame : public TestWorld {
public:
    SimulatedGame();
    ~SimulatedGame();

    std::vector<TownData*> builtTowns();

    /// Opens the town, and pays what it has earned since it was last open.
    void open(TownData& town);
    TownData& openTown() const { return *_openTown; }
    void tap(ProducerData& producer);
    /// Lets time pass while the game is closed.
    void sleep(double seconds);

    BossTownType bossTypeOf(const TownData& town) const {
        return templates.towns.Templates.at(town.LocationID).BossTownType;
    }

    /// The money and glory that a town earns in a second without taps.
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
