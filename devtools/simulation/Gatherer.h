#pragma once

#include "core/seasons/WonderSeasonConfig.h"

namespace Quillmere {

class Lessons;
class SimulatedGame;
class TownData;

/// What a player takes along besides building: daily presents, blueprints, items, and the prizes of the wonder.
class Gatherer {
public:
    Gatherer(SimulatedGame& game, const Lessons& lessons) : _game(game), _lessons(lessons) {}

    /// Once a visit, in the town that is open. How many blueprints and grades of the wonder were finished.
    int gather(TownData& openTown);
    /// Some lessons give something when a town has been founded.
    void celebrate(const TownData& founded) const;

    double donated() const { return _donated; }
    int grade() const { return _season.gradeOf(_donated); }

private:
    void takePresent() const;
    int finishBluePrints() const;
    void useItems(TownData& openTown) const;
    void helpAtWonder();
    void beginSeason(int season);

    SimulatedGame& _game;
    const Lessons& _lessons;
    int _seasonID = 0;
    WonderSeasonConfig _season{{}};
    double _donated = 0;
};

}
