/*
 * Defines progression conditions that follow which scenes and towns are loaded or being loaded and
 * whether the game has started, and registers them. The kinds that ask about a lasting state first
 * read it from LoadedScenesData and then let messages change it, while the loading kinds read
 * nothing and react to messages alone. For scenes the work is split: one base holds the message
 * logic and asks target() for a scene name, and ChosenSceneCondition supplies that name from an
 * enumeration value. The town kinds share follow(), which pairs a message that makes them true
 * with one that makes them false.
 */
#include "core/kinds/GeneralSceneName.h"
#include "core/kinds/TownContentSceneName.h"
#include "core/messages/MessageKeys.h"
#include "engine/data/EnumNames.h"
#include "progression/conditions/ConditionInstaller.h"
#include "progression/conditions/GameCondition.h"
#include "ui/scenes/SceneLoadingOperation.h"

namespace Quillmere {
namespace {

struct SceneCondition : GameCondition {
    using GameCondition::GameCondition;
    virtual QString target() const = 0;
};

/// A condition that is true while its scene is loaded.
struct SceneLoadedCondition : SceneCondition {
    using SceneCondition::SceneCondition;

    // A load message leads to a new look into both collections, so they have to contain the scene
    // by the time the message is handled. An unload message is compared with the target by name
    // instead, so its result doesn't depend on whether the collections have dropped the scene yet.
    void Activate() override {
        const auto check = [this] {
            const LoadedScenesData& scenes = *kingdom().LoadedScenesData;
            SetConditionFulfilled(scenes.LoadedScenes.contains(target()) || scenes.LoadedBaseScenes.contains(target()));
        };
        check();
        // The lambda is captured by copy because the local one is gone once Activate returns.
        on(GeneralEvents::SceneLoaded, [=](const QString&) { check(); });
        on(GeneralEvents::SceneUnloaded, [this](const QString& scene) {
            if (scene == target()) SetConditionFulfilled(false);
        });
    }
};

/// A condition that is true from the request of its scene until that has loaded.
struct SceneLoadingCondition : SceneCondition {
    using SceneCondition::SceneCondition;

    // No starting value is read, so it takes a SceneLoadingStarted message after activation to
    // make this true.
    void Activate() override {
        on(GeneralEvents::SceneLoadingStarted, [this](const SceneLoadingOperations& operations) {
            // One message can carry several operations, and a single one with the target's name is
            // enough.
            if (std::ranges::count(operations, target(), &SceneLoadingOperation::sceneName))
                SetConditionFulfilled(true);
        });
        on(GeneralEvents::SceneLoaded, [this](const QString& scene) {
            if (scene == target()) SetConditionFulfilled(false);
        });
    }
};

/// The scene is given by a value of an enumeration, in a member whose name differs from kind to kind.
template<class Base, class SceneName>
struct ChosenSceneCondition : Base {
    using Base::Base;
    SceneName scene = SceneName::Undefinied;
    // The enumerator's name has to equal the scene name that the messages and collections use, so
    // renaming an enumerator changes which scene is matched.
    QString target() const override { return enumName(scene); }
};

struct RegionContentLoadedCondition : ChosenSceneCondition<SceneLoadedCondition, GeneralSceneName> {
    using ChosenSceneCondition::ChosenSceneCondition;
    void describe(Members& members) { members("_sceneName", scene); }
};

struct TownContentLoadedCondition : ChosenSceneCondition<SceneLoadedCondition, TownContentSceneName> {
    using ChosenSceneCondition::ChosenSceneCondition;
    void describe(Members& members) { members("_targetTownContent", scene); }
};

struct GeneralSceneLoadingCondition : ChosenSceneCondition<SceneLoadingCondition, GeneralSceneName> {
    using ChosenSceneCondition::ChosenSceneCondition;
    void describe(Members& members) { members("_targetGeneralScene", scene); }
};

/// Despite its name it is true while the scene is being loaded. Content relies on it.
struct GeneralSceneLoadedCondition : GeneralSceneLoadingCondition {
    using GeneralSceneLoadingCondition::GeneralSceneLoadingCondition;
};

// Here the target is the name of a region, unlike in RegionContentLoadedCondition, which takes a
// GeneralSceneName.
struct RegionContentLoadingCondition : ChosenSceneCondition<SceneLoadingCondition, RegionName> {
    using ChosenSceneCondition::ChosenSceneCondition;
    void describe(Members& members) { members("_targetRegionContent", scene); }
};

struct TownContentLoadingCondition : ChosenSceneCondition<SceneLoadingCondition, TownContentSceneName> {
    using ChosenSceneCondition::ChosenSceneCondition;
    void describe(Members& members) { members("_targetTownContent", scene); }
};

// Holds the town id and the message handling for the two town kinds below. It sets no starting
// value, so a derived kind that needs one has to set it in Activate.
struct TownOpenCondition : GameCondition {
    using GameCondition::GameCondition;

    QString _targetTownID;
    DESCRIBE(_targetTownID)

    void follow(TownEvents begin, TownEvents end) {
        // Builds a message handler for either outcome. become(true) returns one that sets the
        // condition to true when the message's town has the target id and ignores other towns. The
        // flag is copied into the inner lambda, since the parameter doesn't outlive the call.
        const auto become = [this](bool fulfilled) {
            return [=, this](const TownData& town) {
                if (town.LocationID == _targetTownID) SetConditionFulfilled(fulfilled);
            };
        };
        on(begin, become(true));
        on(end, become(false));
    }
};

struct TownLoadedCondition : TownOpenCondition {
    using TownOpenCondition::TownOpenCondition;

    void Activate() override {
        // There may be no current town, in which case the condition starts as false.
        const TownData* town = kingdom().LoadedScenesData->CurrentTown;
        SetConditionFulfilled(town && town->LocationID == _targetTownID);
        // It becomes false as soon as unloading begins, not when it is complete.
        follow(TownEvents::TownLoaded, TownEvents::TownUnloading);
    }
};

struct TownLoadingCondition : TownOpenCondition {
    using TownOpenCondition::TownOpenCondition;
    // TownLoaded ends this condition and is also what makes TownLoadedCondition true for the same
    // town, so one takes over from the other.
    void Activate() override { follow(TownEvents::TownLoading, TownEvents::TownLoaded); }
};

struct GameStartedCondition : GameCondition {
    using GameCondition::GameCondition;

    void Activate() override {
        // A current region at activation counts as a started game, which covers conditions
        // activated after the GameStarted message was sent. Nothing here makes the condition false
        // again.
        SetConditionFulfilled(kingdom().LoadedScenesData->CurrentRegion.get());
        on(GeneralEvents::GameStarted, [this] { SetConditionFulfilled(true); });
    }
};

}

void addSceneConditions(ConditionKinds& kinds) {
    kinds.add<RegionContentLoadedCondition, TownContentLoadedCondition, GeneralSceneLoadedCondition,
              GeneralSceneLoadingCondition, RegionContentLoadingCondition, TownContentLoadingCondition,
              TownLoadedCondition, TownLoadingCondition, GameStartedCondition>();
}

}
