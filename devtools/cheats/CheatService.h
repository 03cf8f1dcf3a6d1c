#pragma once

#include "core/cheats/CheatSettings.h"

namespace Quillmere {

class Container;
class KingdomData;
class TownData;

/// Changes the game on a developer's request. A cheat that needs an open town, a current region, a boss town or a
/// selected producer does nothing without one.
class CheatService {
public:
    /// Cheats use services of all rooms, so each gets them from `game` when it is used.
    CheatService(Container& game, const CheatSettings& settings) : _game(game), _settings(settings) {}

    bool CheatsEnabled() const { return _settings.CheatsEnabled; }

    void AddMoneyToCurrentTown(double amount);
    void AddWorkersToCurrentTown();
    /// Sets the town's glory to 1 more than its next level costs, even if it had more, so that the town rises.
    void AddLevelToCurrentTown();
    void AddDiamonds(double amount);
    void AddBuildingMaterial();
    void RemoveCurrenciesExeptGloryAndBuildingmaterial();
    void TimeWarpRegionFor(float seconds);
    /// Adds levels, which the town pays as usual.
    void AddLevelToSelectedProducer(int levelsToAdd);
    void UnlockManagerForCurrentTown();

    void UnlockAllBlockables();
    void UnlockAllBlockablesExceptDefaultUnblocks();
    void BlockAll();
    void SolveTutorial();

    void AddInventoryItems();
    /// Adds one random missing part of a blueprint.
    void AddBlueprint();
    void AddBlueprints();
    void ResetUses();
    void AddVIPPoints(int points);
    void RemoveAllVIPPoints();
    void AddDaysToPremium(int days);

    /// Ends the run of the open boss town now.
    void ResetBossTownTimerOfCurrentTown();
    void ResetBossTownRewards();
    void UnlockNextSetting();
    /// Adds points on this device only. The next answer of the backend removes them.
    void AddWonderPoints(int points);

private:
    KingdomData& kingdom() const;
    TownData* openTown() const;

    Container& _game;
    const CheatSettings& _settings;
};

}
