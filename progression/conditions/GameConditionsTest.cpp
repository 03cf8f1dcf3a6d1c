#include "core/conditions/UnlockConditionsTemplateRepository.h"
#include "core/kinds/InventoryItemType.h"
#include "core/messages/MessageKeys.h"
#include "progression/conditions/ConditionInstaller.h"
#include "progression/conditions/GameCondition.h"
#include "state/testing/TestKingdom.h"
#include "state/towns/ISelectableObject.h"
#include "ui/scenes/SceneLoadingOperation.h"

#include <QMetaEnum>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

using enum ProducerEvents;
using enum TownEvents;
using enum GeneralEvents;

struct Selected : ISelectableObject {
    void OnSelection() override {}
    QString GetSelectableID() const override { return "Mill"; }
};

/// Two towns, each with a farm and a mill.
struct GameConditionsTest : testing::Test, TestKingdom {
    GameConditionsTest() {
        services.instance(messages);
        services.instance(kingdom);
        services.instance(bossTowns);

        kingdom.Data().AddRegionData(region);
        region->ParentData = &kingdom.Data();
        for (const char* id : {"A", "B"}) {
            const auto town = std::make_shared<TownData>(id);
            town->Level = -1;
            town->DataParent = region.get();
            for (ProducerType type : {ProducerType::Farm, ProducerType::Mill}) {
                const auto producer = std::make_shared<ProducerData>(type);
                producer->DataParent = town.get();
                town->AddProducerData(producer);
            }
            region->AddTownData(town);
        }
    }

    TownData& town(const char* id) { return *region->GetTownDataOfLocation(id); }

    /// Sets a member of a producer and sends the message.
    template<class Value>
    auto change(ProducerEvents key, Observable<Value> ProducerData::*member, const char* townId, ProducerType type,
                Value value) {
        return [=, this] {
            ProducerData& producer = *town(townId).GetProducerDataOfLocation(type);
            producer.*member = value;
            messages.Broadcast(key, producer);
        };
    }
    auto level(const char* id, int level) {
        return [=, this] {
            town(id).Level = level;
            messages.Broadcast(TownLevelChanged, town(id));
        };
    }
    template<class Key, class... Values>
    auto say(Key key, Values... values) {
        return [=, this] { messages.Broadcast(key, values...); };
    }
    auto sayOfTown(TownEvents key, const char* id) {
        return [=, this] { messages.Broadcast(key, town(id)); };
    }

    /// The first value of a condition, and the values that its listeners get after each step.
    template<class... Steps>
    std::string follow(const char* condition, Steps... steps) {
        const Json text = Json::parse(condition);
        const std::unique_ptr<Condition> made = kinds.make(services, JsonReader(text, JsonForm::General));
        std::string heard = made->ConditionFulfilled() ? "1" : "0";
        const Subscription subscription = made->subscribe([&] { heard += made->ConditionFulfilled() ? "1" : "0"; });
        ((heard += " ", steps()), ...);
        return heard;
    }

    const ConditionKinds kinds = gameConditions();
    MessagingService messages;
    Container services;
    std::shared_ptr<RegionData> region = std::make_shared<RegionData>(RegionName::GrasRegion);
};

TEST_F(GameConditionsTest, followProducers) {
    const auto output = [&](const char* town, ProducerType type, int level) {
        return change(ProducerOutputLevelChange, &ProducerData::OutputLevel, town, type, level);
    };
    const auto workers = [&](ProducerType type, int level) {
        return change(ProducerWorkerLevelChange, &ProducerData::WorkerLevel, "A", type, level);
    };
    const auto possible = [&](const char* town, bool value) {
        return change(ProducerOutputLevelUpgradePossibleChange, &ProducerData::OutputLevelUpgradePossible, town,
                      ProducerType::Farm, value);
    };
    const auto tap = [&](ProducerType type, float factor) {
        return change(ProducerTapFactorChange, &ProducerData::TapFactor, "A", type, factor);
    };
    const auto efficiency = [&](float value) {
        return [=, this] {
            ProducerData& farm = *town("A").GetProducerDataOfLocation(ProducerType::Farm);
            farm.SetProductionEfficiency(value, 0);
            messages.Broadcast(ProducerEfficiency, farm);
        };
    };
    using enum ProducerType;

    EXPECT_EQ(follow(R"({"Kind": "ProducerOutputLevelReachedCondition", "_levelToReach": 2})", output("A", Mill, 1),
                     output("B", Farm, 2), output("A", Mill, 0), output("B", Farm, 1)),
              "0  1  0");
    EXPECT_EQ(follow(R"({"Kind": "ProducerOutputLevelReachedCondition", "_levelToReach": 1, "_townID": "A",
                         "_producerType": "Farm"})",
                     output("A", Mill, 1), output("B", Farm, 1), output("A", Farm, 1)),
              "0   1");
    EXPECT_EQ(follow(R"({"Kind": "ProducerWorkerLevelReachedCondition", "_levelToReach": 1, "_producerType": "Farm"})",
                     workers(Farm, 1), workers(Mill, 1)),
              "0 1 0")
        << "another producer ends it";
    EXPECT_EQ(follow(R"({"Kind": "ProducerOutputUpgradePossibleCondition", "_producerType": "Farm", "_townID": "A"})",
                     possible("B", true), possible("A", true), possible("A", false)),
              "0  1 0");
    EXPECT_EQ(
        follow(R"({"Kind": "ProducerOutputUpgradePossibleCondition", "_producerType": "Farm"})", possible("B", false)),
        "1 ")
        << "without a town only the first look counts";
    EXPECT_EQ(follow(R"({"Kind": "ProducerTappedFactorLargerAsCondition", "_producerType": "Farm",
                         "_factorToSurpass": 0.5})",
                     tap(Farm, 0.5f), tap(Mill, 1.f), tap(Farm, 0.6f), tap(Farm, 0.f)),
              "0   1 0");
    EXPECT_EQ(follow(R"({"Kind": "ProducerTappedFactorLargerAsCondition"})", tap(Farm, 1.f)), "0 ");
    EXPECT_EQ(follow(R"({"Kind": "ProducerTickFinishedCondition", "_producerType": "Farm"})", workers(Farm, 1),
                     change(ProducerTickFinished, &ProducerData::WorkerLevel, "A", Mill, 1),
                     change(ProducerTickFinished, &ProducerData::WorkerLevel, "A", Farm, 1)),
              "0   10");

    const char* efficient = R"({"Kind": "ProducerEfficiencyLargerEqualsCondition", "_producerType": "Farm",
        "_efficiencyToEqualOrSurpass": 1, "_townLocationID": "A", "_region": "GrasRegion"})";
    EXPECT_EQ(follow(efficient, efficiency(0.9f), efficiency(1)), "0  1");
    EXPECT_EQ(follow(efficient, efficiency(1)), "0 1") << "the first look asks for more";
}

TEST_F(GameConditionsTest, followTowns) {
    EXPECT_EQ(follow(R"({"Kind": "TownLevelReachedCondition", "_townLocationID": "A", "_levelToReach": 2})",
                     level("B", 2), level("A", 2), level("A", 3)),
              "0  1 ");
    EXPECT_EQ(follow(R"({"Kind": "TownLevelLessThanCondition", "_levelMaximum": 4})", level("B", 5), level("A", -1),
                     level("A", 5)),
              "1   0");

    const auto build = [&](const char* id, Observable<bool> TownBuildData::*step, TownEvents key) {
        return [=, this] {
            (*town(id).TownBuildData).*step = true;
            messages.Broadcast(key, town(id));
        };
    };
    const auto begin = build("A", &TownBuildData::BuildingStarted, TownStartedBuilding);
    const auto finish = build("A", &TownBuildData::ReadyToFinishBuild, TownFinishedBuilding);
    const auto open = build("A", &TownBuildData::Built, TownLevelChanged);
    EXPECT_EQ(follow(R"({"Kind": "TownUnderConstructionCondition"})", begin, finish), "0 1 0");
    EXPECT_EQ(follow(R"({"Kind": "TownFinishedBuildingCondition", "_townLocationID": "A"})", level("B", 1), open),
              "1  0");
    EXPECT_EQ(follow(R"({"Kind": "TownFinishedBuildingCondition"})", finish, level("B", 1)), "0 1 0");

    EXPECT_EQ(follow(R"({"Kind": "MaximizeEfficiencyUnlockedCondition", "_regionID": "GrasRegion", "_townID": "A"})",
                     say(MaximizeEfficiencyUnlocked, true)),
              "0 1");
    EXPECT_THROW(follow(R"({"Kind": "MaximizeEfficiencyUnlockedCondition", "_regionID": "GrasRegion"})"),
                 std::out_of_range);

    BossTownData& boss = bossTowns.Data().GetBossTownData(BossTownType::GrasSettingBoss);
    EXPECT_EQ(follow(R"({"Kind": "BossTownNextRegionUnlockedCondition", "_bossTownType": "GrasSettingBoss"})",
                     [&] { boss.Active = true; }, [&] { boss.NextSettingUnlocked = true; }),
              "0  1");
}

TEST_F(GameConditionsTest, followScenes) {
    const SceneLoadingOperations scenes{{"TownView"}, {"GrasSettingTownLayout1"}};
    const auto loaded = [&](const char* scene) {
        return [=, this] {
            kingdom.Data().LoadedScenesData->LoadedScenes << scene;
            messages.Broadcast(SceneLoaded, QString(scene));
        };
    };
    EXPECT_EQ(follow(R"({"Kind": "TownContentLoadingCondition", "_targetTownContent": "GrasSettingTownLayout1"})",
                     say(SceneLoadingStarted, scenes), loaded("TownView"), loaded("GrasSettingTownLayout1")),
              "0 1  0");
    EXPECT_EQ(follow(R"({"Kind": "GeneralSceneLoadedCondition", "_targetGeneralScene": "TownView"})",
                     say(SceneLoadingStarted, scenes), loaded("TownView")),
              "0 1 0");
    EXPECT_EQ(follow(R"({"Kind": "RegionContentLoadedCondition", "_sceneName": "MainRegion"})", loaded("RegionView"),
                     loaded("MainRegion"), say(SceneUnloaded, QString("RegionView")),
                     say(SceneUnloaded, QString("MainRegion"))),
              "0  1  0");

    EXPECT_EQ(follow(R"({"Kind": "TownLoadingCondition", "_targetTownID": "A"})", sayOfTown(TownLoading, "B"),
                     sayOfTown(TownLoading, "A"), sayOfTown(TownLoaded, "A")),
              "0  1 0");
    EXPECT_EQ(follow(R"({"Kind": "TownLoadedCondition", "_targetTownID": "A"})", sayOfTown(TownLoaded, "A"),
                     sayOfTown(TownUnloading, "B"), sayOfTown(TownUnloading, "A")),
              "0 1  0");
    EXPECT_EQ(follow(R"({"Kind": "GameStartedCondition"})", say(GameStarted)), "0 1");
    kingdom.Data().LoadedScenesData->CurrentRegion = region.get();
    kingdom.Data().LoadedScenesData->CurrentTown = &town("A");
    EXPECT_EQ(follow(R"({"Kind": "GameStartedCondition"})"), "1");
    EXPECT_EQ(follow(R"({"Kind": "TownLoadedCondition", "_targetTownID": "A"})"), "1");
}

TEST_F(GameConditionsTest, followWhatThePlayerUses) {
    EXPECT_EQ(follow(R"({"Kind": "SideMenuOpenCondition"})", say(MenuDisplay, true), say(MenuDisplay, false)), "0 1 0");
    EXPECT_EQ(follow(R"({"Kind": "PowerUpRolloutCondition", "_open": false})", say(PowerUpRolloutOpen, true),
                     say(PowerUpRolloutOpen, false)),
              "0  1");
    EXPECT_EQ(follow(R"({"Kind": "PopupCollectButtonTapedCondition"})", say(PopupCollectButtonTaped)), "0 10");
    EXPECT_EQ(follow(R"({"Kind": "BuildingSelectedCondition", "_selectableID": "TownHall"})",
                     say(BuildingSelected, QString("TownHall")), say(BuildingSelected, QString())),
              "0 1 0");
    EXPECT_EQ(follow(R"({"Kind": "ItemSelectedCondition", "_itemType": "TownTimeWarp", "_select": true})",
                     say(ItemSelected, InventoryItemType::EventfulDays, true),
                     say(ItemSelected, InventoryItemType::TownTimeWarp, true),
                     say(ItemSelected, InventoryItemType::TownTimeWarp, false)),
              "0  1 0");

    Selected mill;
    const auto select = [&](ISelectableObject* object, const char* id) {
        return [=, this] { messages.Broadcast(ProducerSelectionChange, object, town(id)); };
    };
    const char* selected = R"({"Kind": "ProducerSelectedCondition", "_selectableId": "Mill", "_townID": "A"})";
    EXPECT_EQ(follow(selected, select(&mill, "B"), select(&mill, "A"), select(nullptr, "A")), "0  1 0");
    town("B").ObjectSelectionData->SelectedObjectSelectableID = "Mill";
    EXPECT_EQ(follow(selected), "1");
}

TEST_F(GameConditionsTest, openEveryGateThatDesignersSet) {
    installConditions(services);
    const auto& gates = services.get<UnlockConditionsTemplateRepository>();
    const auto types = QMetaEnum::fromType<UnlockConditionType>();
    int open = 0;
    for (int i = 0; i < types.keyCount(); ++i)
        if (types.value(i) >= 0) open += gates.isOpen(UnlockConditionType(types.value(i)));
    EXPECT_GT(open, 0);
    EXPECT_LT(open, 10) << "a new game begins small";
}

}
}
