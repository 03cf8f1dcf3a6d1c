#pragma once

#include "core/seasons/WonderSeasonConfig.h"

namespace Quillmere {

class Lessons;
class SimulatedGame;
class TownData;

/// Takes the gains that come without building: daily presents, blueprints, items, and the prizes of the wonder.
class Gatherer {
public:
    Gatherer(SimulatedGame& game, const Lessons& lessons) : _game(game), _lessons(lessons) {}

    /// Called once a visit. Returns how many blueprints and grades of the wonder were finished.
    int gather(TownData& openTown);
    /// Gives the presents of the lessons that follow the founding of a town.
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
