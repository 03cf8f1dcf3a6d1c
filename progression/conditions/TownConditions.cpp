/*
 * Defines conditions about the construction, the level and the unlocks of towns, and registers
 * them. The kinds based on TownCondition compute their value by asking isFulfilledBy about the
 * towns that the id filter accepts, where one match is enough, and town messages then set the
 * value or start a new check. The other two look up a single town's data in Activate and compare
 * one flag of it with a wanted value.
 */
#include "core/messages/MessageKeys.h"
#include "progression/conditions/ConditionInstaller.h"
#include "progression/conditions/GameCondition.h"
#include "state/features/BossTownDataRepository.h"

namespace Quillmere {
namespace {

struct TownCondition : GameCondition {
    using GameCondition::GameCondition;

    QString _townLocationID; ///< empty for any
    DESCRIBE(_townLocationID)

    bool isMeant(const TownData& town) const { return _townLocationID.isEmpty() || town.LocationID == _townLocationID; }
    // Differs from isMeant only for an empty id: that accepts every town but names none.
    bool isNamed(const TownData& town) const { return !_townLocationID.isEmpty() && isMeant(town); }

    // With an empty id one matching town is enough. If towns have levels 2 and 5 and level 4 is to
    // be reached, the second gives 5 >= 4 and the condition is true. If no town is accepted, it is
    // false.
    void check() {
        SetConditionFulfilled(std::ranges::any_of(
            kingdom().GetTownDatas(), [&](const TownData* town) { return isMeant(*town) && isFulfilledBy(*town); }));
    }
    virtual bool isFulfilledBy(const TownData& town) const = 0;

    /// Makes the condition true from one message about a town until another one.
    void follow(TownEvents begin, TownEvents end) {
        check();
        on(begin, [this](const TownData& town) {
            if (isMeant(town)) SetConditionFulfilled(true);
        });
        // For a named town the end message settles the matter. Otherwise the remaining state
        // decides: with an empty id and two towns under construction, the end of one leaves the
        // condition true because of the other. A message about a town other than the named one
        // also ends in check(), which still looks only at the named one.
        on(end, [this](const TownData& town) {
            if (isNamed(town))
                SetConditionFulfilled(false);
            else
                check();
        });
    }
};

struct TownFinishedBuildingCondition : TownCondition {
    using TownCondition::TownCondition;

    void Activate() override { follow(TownEvents::TownFinishedBuilding, TownEvents::TownLevelChanged); }
    bool isFulfilledBy(const TownData& town) const override {
        // Covers the time between the end of the construction and its acceptance.
        // TownUnderConstructionCondition requires ReadyToFinishBuild to be false, so the two never
        // hold for the same town at once.
        return town.TownBuildData->ReadyToFinishBuild && !town.TownBuildData->Built;
    }
};

struct TownUnderConstructionCondition : TownCondition {
    using TownCondition::TownCondition;

    void Activate() override { follow(TownEvents::TownStartedBuilding, TownEvents::TownFinishedBuilding); }
    bool isFulfilledBy(const TownData& town) const override {
        return town.TownBuildData->BuildingStarted && !town.TownBuildData->ReadyToFinishBuild;
    }
};

// Checks again on each level change instead of setting a fixed value, so the result can turn
// either way and derived kinds need to supply only their comparison.
struct TownLevelCondition : TownCondition {
    using TownCondition::TownCondition;

    void Activate() override {
        on(TownEvents::TownLevelChanged, [this](const TownData& town) {
            if (isMeant(town)) check();
        });
        check();
    }
};

struct TownLevelLessThanCondition : TownLevelCondition {
    using TownLevelCondition::TownLevelCondition;

    // Exclusive: with 3, a town of level 2 fulfils the condition and one of level 3 doesn't.
    int _levelMaximum = 0;
    DESCRIBE(_levelMaximum, _townLocationID)
    bool isFulfilledBy(const TownData& town) const override { return town.Level < _levelMaximum; }
};

struct TownLevelReachedCondition : TownLevelCondition {
    using TownLevelCondition::TownLevelCondition;

    // Inclusive: with 3, a town of level 3 fulfils the condition. The number also goes into
    // townGoal(), together with a town id that may be empty.
    int _levelToReach = 0;
    DESCRIBE(_levelToReach, _townLocationID)
    std::optional<TownGoal> townGoal() const override { return TownGoal{_townLocationID, _levelToReach}; }
    bool isFulfilledBy(const TownData& town) const override { return town.Level >= _levelToReach; }
};

struct MaximizeEfficiencyUnlockedCondition : GameCondition {
    using GameCondition::GameCondition;

    // The wanted state of the flag. With false the condition holds as long as the town's flag is
    // false.
    bool _unlocked = true;
    RegionName _regionID = RegionName::Undefinied;
    QString _townID;
    DESCRIBE(_unlocked, _regionID, _townID)

    void Activate() override {
        // The town is searched within its region, so a wrong region fails like a wrong town: the
        // exception is thrown before any value is set or message subscribed to.
        const RegionData* region = kingdom().GetRegionDataOfType(_regionID);
        const TownData* town = region ? region->GetTownDataOfLocation(_townID) : nullptr;
        if (!town) throw std::out_of_range("There is no town \"" + _townID.toStdString() + "\" to wait for.");
        SetConditionFulfilled(town->MultiBuildUnlocked == _unlocked);
        on(TownEvents::MaximizeEfficiencyUnlocked,
           [this](bool unlocked) { SetConditionFulfilled(unlocked == _unlocked); });
    }
};

// Unlike the other kinds here it derives directly from Condition, and takes the repository that it
// needs in its constructor.
class BossTownNextRegionUnlockedCondition : public Condition {
public:
    explicit BossTownNextRegionUnlockedCondition(BossTownDataRepository& bossTowns) : _bossTowns(bossTowns) {}

    BossTownType _bossTownType = BossTownType::Unset;
    bool _unlock = true;
    DESCRIBE(_bossTownType, _unlock)

protected:
    void Activate() override {
        BossTownData& town = _bossTowns.Data().GetBossTownData(_bossTownType);
        // The lambda keeps a reference to the boss town's data, which therefore has to stay in
        // place as long as the subscription below can call it.
        const auto check = [this, &town] { SetConditionFulfilled(town.NextSettingUnlocked == _unlock); };
        watch(town.NextSettingUnlocked.subscribe(check));
        check();
    }

private:
    BossTownDataRepository& _bossTowns;
};

}

void addTownConditions(ConditionKinds& kinds) {
    kinds.add<TownFinishedBuildingCondition, TownUnderConstructionCondition, TownLevelLessThanCondition,
              TownLevelReachedCondition, MaximizeEfficiencyUnlockedCondition, BossTownNextRegionUnlockedCondition>();
}

}
