#include "app/testing/TestTownScene.h"
#include "core/messages/MessageKeys.h"
#include "engine/testing/CapturedLog.h"
#include "engine/world/Collider.h"
#include "ui/back/BackActionService.h"
#include "world/camera/TownViewCameraHandler.h"
#include "world/input/InputHandler.h"
#include "world/selection/TownHallViewModel.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

/// The view of a town with a farm, a mill and a town hall.
struct SelectionTest : testing::Test, TestTownScene, Listener {
    SelectionTest() {
        world.templates.producers.Templates[ProducerType::Farm].SelectionSound = "farm";
        begin();
        look.setData("import QtQuick\n import QtQuick3D\n import Fernhallow\n View3D {\n"
                     "Node { x: -30; ProducerViewModel { producerType: ProducerType.Farm } "
                     "}\n"
                     "Node { x: 30; ProducerViewModel { producerType: ProducerType.Mill } "
                     "}\n"
                     "Node { TownHallViewModel {} } Node { objectName: 'ground' } }",
                     {});
        reopen();
    }

    void reopen() {
        if (view) close();
        open(world.town(), &look);
    }

    ProducerViewModel& building(ProducerType type) {
        return *view->get<BuildingViewModelHandler>().GetViewModelForLocationID(type);
    }
    void tap(QObject* target) { view->get<InputHandler>().SelectSceneObject(target); }
    void tapGround() { tap(object->findChild<QObject*>("ground")); }
    QString selected() { return world.town().ObjectSelectionData->SelectedObjectSelectableID; }

    QQmlComponent look{&stage};
};

TEST_F(SelectionTest, aTapSelectsABuildingAndTheCameraGlidesThere) {
    QStringList messages;
    const auto heard =
        world.messages.subscribe(TownEvents::BuildingSelected, [&](const QString& id) { messages << id; });
    ProducerViewModel& farm = building(ProducerType::Farm);
    view->get<TownViewCameraHandler>().SetFreeView(0.1f, 0.6f);
    tap(farm.object());
    pass(0.02);
    EXPECT_EQ(selected(), "Farm");
    EXPECT_TRUE(farm.property("selected").toBool());
    EXPECT_EQ(sounds.played, QStringList("farm"));
    pass(1.2);
    const Camera& camera = view->get<Camera>();
    const QVector2D place = *camera.screenPositionOf(farm.worldPosition());
    EXPECT_NEAR(place.x(), camera.viewport().width() / 2, 1);
    EXPECT_NEAR(place.y(), camera.viewport().height() * 0.35, 1) << "in the middle of what no panel covers";

    tap(building(ProducerType::Mill).object());
    EXPECT_FALSE(farm.property("selected").toBool());
    tapGround();
    EXPECT_EQ(messages, QStringList({"Farm", "Mill", ""}));
}

TEST_F(SelectionTest, withATownHallNothingIsNeverSelected) {
    world.town().TownHallUnlocked = true;
    tap(building(ProducerType::Farm).object());
    tap(building(ProducerType::Farm).object());
    EXPECT_EQ(selected(), "TownHall");
    // Whether a building may be deselected is checked only when nothing else gets selected.
    tap(building(ProducerType::Farm).object());
    blocking.SetBlockable("DeselectProducer1", true);
    tapGround();
    EXPECT_EQ(selected(), "TownHall");
}

TEST_F(SelectionTest, theBackKeyDeselectsWhatWasSelectedBeforeItLeaves) {
    auto& backActions = world.get<BackActionService>();
    QStringList quits;
    backActions.SetDefaultBackAction({*this, [&] { quits << selected(); }});
    for (const bool hasTownHall : {false, true}) {
        world.town().TownHallUnlocked = hasTownHall;
        tap(building(ProducerType::Farm).object());
        tap(building(ProducerType::Mill).object());
        backActions.PerformBackAction();
        backActions.PerformBackAction();
    }
    reopen();
    backActions.PerformBackAction();
    EXPECT_EQ(quits, QStringList({"", "TownHall", "TownHall"}));
}

TEST_F(SelectionTest, theTutorialMayForbidSelectingAndDeselecting) {
    blocking.SetBlockable("SelectProducer2", true);
    tap(building(ProducerType::Mill).object());
    EXPECT_EQ(selected(), "");
    blocking.SetBlockable("DeselectProducer1", true);
    tap(building(ProducerType::Farm).object());
    tapGround();
    EXPECT_EQ(selected(), "Farm");
}

TEST_F(SelectionTest, aReopenedTownSelectsTheSameBuildingWithoutASound) {
    tap(building(ProducerType::Farm).object());
    pass(0.02);
    close();
    EXPECT_EQ(world.town().ObjectSelectionData->SelectedObject, nullptr);
    EXPECT_EQ(selected(), "Farm");
    sounds.played.clear();
    reopen();
    EXPECT_TRUE(building(ProducerType::Farm).property("selected").toBool());
    EXPECT_EQ(sounds.played, QStringList());
}

TEST_F(SelectionTest, theCameraOfATownStandsWhereItWasLeft) {
    world.town().CameraSaveData->Zoom = 0.7f;
    world.town().CameraSaveData->Position = {5, 0, 6};
    close();
    reopen();
    pass(1);
    EXPECT_FLOAT_EQ(view->get<TownViewCameraHandler>().CurrentCameraZoom(), 0.7f);
    EXPECT_EQ(view->get<Camera>().lookAtTarget(), QVector3D(5, 0, 6));
}

struct ProducerViewTest : SelectionTest {
    void upgrade(int levels) {
        world.town().SetCurrency(SoftCurrency::Money, 1e12);
        world.get<ProducerUpgradeService>().MultipleOutputUpgradesForProducer(world.producer(ProducerType::Farm),
                                                                              levels);
        pass(0.02);
    }
    int look() { return building(ProducerType::Farm).property("visualsLevel").toInt(); }
    QStringList heard() { return std::exchange(sounds.played, {}); }
};

TEST_F(ProducerViewTest, aBuildingGrowsWithItsLevelAndItsLastLookTakesABlueprint) {
    world.templates.producers.Templates[ProducerType::Farm].BluePrintType = ProducerType::Farm;
    EXPECT_EQ(look(), 0);
    upgrade(1);
    EXPECT_EQ(look(), 1);
    EXPECT_EQ(heard(), QStringList("build"));
    upgrade(14);
    EXPECT_EQ(look(), 2);
    EXPECT_EQ(heard(), QStringList("upgrade"));
    upgrade(100);
    EXPECT_EQ(look(), 2);
    heard();
    bluePrints.finished = ProducerType::Farm;
    bluePrints.OnClaim(ProducerType::Farm);
    pass(0.02);
    EXPECT_EQ(look(), 3);
    EXPECT_EQ(heard(), QStringList("upgrade"));
}

TEST_F(ProducerViewTest, worksAsFastAsItsWorkersAndTheFingerMakeIt) {
    ProducerData& farm = world.producer(ProducerType::Farm);
    const auto speed = [&] { return building(ProducerType::Farm).property("tapFactor").toFloat(); };
    upgrade(1);
    EXPECT_EQ(speed(), 0);
    EXPECT_TRUE(building(ProducerType::Farm).property("lacksWorkers").toBool());
    farm.TapFactor = 0.5f;
    EXPECT_FLOAT_EQ(speed(), 3);
    farm.WorkerLevel = 1;
    farm.SetProductionEfficiency(0.75f, 0);
    EXPECT_FLOAT_EQ(speed(), 3.75f);
    EXPECT_FALSE(building(ProducerType::Farm).property("lacksWorkers").toBool());
}

TEST_F(ProducerViewTest, theArrowIsForBuildingsOnly) {
    ProducerData& farm = world.producer(ProducerType::Farm);
    const auto arrow = [&] { return building(ProducerType::Farm).property("upgradePossible").toBool(); };
    farm.OutputLevelUpgradePossible = true;
    EXPECT_FALSE(arrow());
    upgrade(1);
    farm.OutputLevelUpgradePossible = false;
    EXPECT_FALSE(arrow());
    farm.OutputLevelUpgradePossible = true;
    EXPECT_TRUE(arrow());
}

TEST_F(ProducerViewTest, tellsWhereItIsOnScreen) {
    const Positions& farm = positions.GetPosition("Farm");
    EXPECT_EQ(farm.WorldPosition, QVector3D(-30, 0, 0));
    EXPECT_LT(farm.ScreenPosition.x(), 640);
}

TEST(TownContentTest, theFirstTownStandsWithAllItsBuildingsReadyToBeTapped) {
    TestTownScene scene;
    scene.world.useShippedContent();
    scene.begin();
    TownData& town = scene.world.town("GrasSettingTown1");
    QQmlComponent look(&scene.stage);
    look.setData("import Fernhallow\n World { TownContent { layout: 'GrasSettingTownLayout0'; level: 10 } }", {});
    CapturedLog log;
    scene.open(town, &look);
    EXPECT_EQ(log.lines, std::vector<std::string>());
    const Camera& camera = scene.view->get<Camera>();
    for (ProducerData* producer : town.GetProducerDatas()) {
        const QString name = enumName(producer->ProducerTypeID);
        ASSERT_TRUE(scene.positions.HasKey(name)) << name.toStdString();
        const QVector3D place = scene.positions.GetPosition(name).WorldPosition;
        const QObject* tapped = scene.view->get<Colliders>().firstOn(
            camera.rayThrough(*camera.screenPositionOf(place + QVector3D(0, 1, 0))));
        ASSERT_TRUE(findOn<ProducerViewModel>(tapped)) << name.toStdString();
        EXPECT_EQ(findOn<ProducerViewModel>(tapped)->SelectedProducerType(), producer->ProducerTypeID);
    }
}

}
}
