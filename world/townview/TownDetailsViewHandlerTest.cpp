#include "world/townview/TownDetailsViewHandler.h"

#include "app/testing/TestTownScene.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "ui/texts/Localizer.h"
#include "world/selection/WorkerBuildingViewModel.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct TownDetailsTest : testing::Test, TestTownScene {
    TownDetailsTest() {
        world.producerConfig(ProducerType::Farm).workerCost = "x + 2";
        begin();
        look.setData("import QtQuick\n import QtQuick3D\n import Fernhallow\n View3D {\n"
                     "Node { x: 40; TownHallViewModel {} }\n Node { x: -40; WorkerBuildingViewModel {} }\n"
                     "TownDetailsViewHandler {} TownHallDetailsViewHandler {} WorkerBuildingDetailsViewHandler {} }",
                     {});
        open(town(), &look);
        pass(0.02);
    }

    template<class T>
    T& find() {
        return *object->findChild<T*>();
    }
    std::string shown() {
        std::string names;
        const auto note = [&](const QObject& panel, const char* name) {
            if (panel.property("displayed").toBool()) names += name;
        };
        note(find<TownDetailsViewHandler>(), "town ");
        note(find<TownHallDetailsViewHandler>(), "hall ");
        note(find<WorkerBuildingDetailsViewHandler>(), "workers ");
        return names;
    }
    void select(ISelectableObject& building) {
        view->get<ObjectSelectionService>().Select(&building, *town().ObjectSelectionData, true);
    }

    TownData& town() { return world.town(); }
    QQmlComponent look{&stage};
};

TEST_F(TownDetailsTest, theButtonOfTheTownLeadsToItsTownHall) {
    auto& way = find<TownDetailsViewHandler>();
    EXPECT_EQ(shown(), "town ");
    EXPECT_FALSE(way.property("townHallUnlocked").toBool());
    town().TownHallUnlocked = true;
    EXPECT_TRUE(way.property("townHallUnlocked").toBool());

    way.selectTownHall();
    EXPECT_EQ(shown(), "") << "the next panel comes one frame later";
    pass(0.02);
    EXPECT_EQ(shown(), "hall ");
    EXPECT_EQ(sounds.played, QStringList("town-hall"));
    pass(1.2);
    EXPECT_LT(view->get<Camera>().lookAtTarget().distanceToPoint({40, 0, 0}), 0.01);
}

TEST_F(TownDetailsTest, aPanelClosesOnlyWhenItsBuildingMayBeDeselected) {
    select(find<WorkerBuildingViewModel>());
    pass(0.02);
    blocking.SetBlockable("WorkerBuildingDeselection", true);
    find<WorkerBuildingDetailsViewHandler>().close();
    pass(0.02);
    EXPECT_EQ(shown(), "workers ");
    blocking.SetBlockable("WorkerBuildingDeselection", false);
    find<WorkerBuildingDetailsViewHandler>().close();
    pass(0.02);
    EXPECT_EQ(shown(), "town ");
}

TEST_F(TownDetailsTest, workersWhoFindWorkStayInTown) {
    const auto count = [&](const char* which) {
        return find<WorkerBuildingDetailsViewHandler>().property(which).toString();
    };
    town().SetCurrency(SoftCurrency::Worker, 100);
    EXPECT_EQ(count("total"), "100");
    world.get<ProducerUpgradeService>().UpgradeWorkerLevelOfProducer(world.producer(ProducerType::Farm));
    EXPECT_EQ(count("assigned"), "2");
    EXPECT_EQ(count("total"), "100");
}

TEST_F(TownDetailsTest, theTownHallKnowsWhatTheTownEarnsNow) {
    town().TownHallUnlocked = true;
    find<TownDetailsViewHandler>().selectTownHall();
    pass(0.02);
    for (const char* income : {"1500", "0"}) {
        town().MoneyProductionPerSecond = QString(income).toDouble();
        pass(0.02);
        EXPECT_EQ(find<TownHallDetailsViewHandler>().property("moneyPerSecond").toString(), income);
    }
}

}
}
