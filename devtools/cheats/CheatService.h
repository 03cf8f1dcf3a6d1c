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
    /// Cheats reach into every room, so each asks `game` for its services when it is used.
    CheatService(Container& game, const CheatSettings& settings) : _game(game), _settings(settings) {}

    bool CheatsEnabled() const { return _settings.CheatsEnabled; }

    void AddMoneyToCurrentTown(double amount);
    void AddWorkersToCurrentTown();
    /// The town then holds one glory more than its level asks for, even if it had more.
    void AddLevelToCurrentTown();
    void AddDiamonds(double amount);
    void AddBuildingMaterial();
    void RemoveCurrenciesExeptGloryAndBuildingmaterial();
    void TimeWarpRegionFor(float seconds);
    /// The levels are paid for as usual.
    void AddLevelToSelectedProducer(int levelsToAdd);
    void UnlockManagerForCurrentTown();

    void UnlockAllBlockables();
    void UnlockAllBlockablesExceptDefaultUnblocks();
    void BlockAll();
    void SolveTutorial();

    void AddInventoryItems();
    /// One random part that is still missing.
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
    /// On this device only: the next answer of the backend takes them back.
    void AddWonderPoints(int points);

private:
    KingdomData& kingdom() const;
    TownData* openTown() const;

    Container& _game;
    const CheatSettings& _settings;
};

}
