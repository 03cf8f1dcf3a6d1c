#pragma once

#include "engine/routines/Routine.h"

#include <QStringList>

namespace Quillmere {

class BossTownDataRepository;
class ConfigService;
class KingdomData;
class KingdomDataRepository;
class MessagingService;
class RegionData;
class RegionTemplateRepository;
class TownData;
class TownTemplateRepository;

/// Builds towns on the region's building spaces, and knows how many there are.
class RegionTownsService {
public:
    RegionTownsService(Routines& routines, const MessagingService& messages, const TownTemplateRepository& towns,
                       const RegionTemplateRepository& regions, const ConfigService& config,
                       KingdomDataRepository& kingdom, BossTownDataRepository& bossTowns);

    /// Updates the town's record with whether the kingdom has the material to build it.
    void CheckTownBuildingPossible(TownData& town) const;
    /// Starts the construction of a town. Ignored without the material, or when it was started before.
    void StartBuildingTown(TownData& town);
    /// Watches a construction until it is ready.
    void StartCheckBuildingFinished(TownData& town);
    void FinishBuildingTown(TownData& town) const;
    /// The caller has taken the diamonds already.
    void FinishBuildingTownWithDiamonds(TownData& town) const;

    bool HasTownBuildingSpaceBuiltNeighbors(const TownData& town) const;
    /// The text keys of the names of unbuilt neighbours.
    QStringList CreateListOfUnbuiltBuildingSpaceNeighbors(const TownData& town) const;
    bool TownBuildingLocked(const TownData& town) const;

    double TotalMoneyEarned() const;
    double TotalWorkersSpent() const;
    /// The highest level of all towns, or -1 while none is built.
    double CurrentMaxLevelOfTowns() const;
    int CurrentNumberOfBuiltTowns() const;
    void CalculateCurrentNumberOfTowns(RegionData& region) const;

private:
    Routine watchConstruction(TownData& town) const;

    RoutineOwner _constructions;
    const MessagingService& _messages;
    const TownTemplateRepository& _towns;
    const RegionTemplateRepository& _regions;
    const ConfigService& _config;
    KingdomData& _kingdom;
    BossTownDataRepository& _bossTowns;
};

}
