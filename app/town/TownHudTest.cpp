#include "app/testing/TestTownView.h"
#include "app/testing/TestWindow.h"
#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "engine/scene/SceneTree.h"
#include "engine/testing/FiguresInSight.h"
#include "engine/testing/HandAnimations.h"
#include "production/views/ProducerOutlook.h"
#include "production/views/TapButtonViewModel.h"
#include "progression/tutorial/FreeSide.h"
#include "rewards/inventory/PowerUpRollout.h"
#include "ui/buttons/UnlockGate.h"
#include "ui/notifications/NotificationContainerViewModel.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

/// The first town of the real game, some minutes in, without its buildings.
struct FirstTown : TestTownView {
    explicit FirstTown(QSize size, QLocale::Language language = QLocale::English)
        : TestTownView(language), window(*this, size) {
        useShippedContent();
        gates = ConditionTemplates::read();
        open("GrasSettingTown1");
        town().SetCurrency(SoftCurrency::Money, 1e5);
        town().SetCurrency(SoftCurrency::Worker, 300);
        kingdom.Data().HardCurrencyStock = 240;
        kingdom.Data().UserData.SoundSettings.Sound = false;
        auto& upgrades = get<ProducerUpgradeService>();
        upgrades.MultipleOutputUpgradesForProducer(producer(ProducerType::FarmTutorial), 14);
        upgrades.MultipleOutputUpgradesForProducer(producer(ProducerType::MillTutorial), 12);
        upgrades.MultipleWorkerUpgradesForProducer(producer(ProducerType::MillTutorial), 5);
        town().SetCurrency(SoftCurrency::Money, 12'500);
        town().SetCurrency(SoftCurrency::Worker, 38);
        get<ScreenPositionsRepository>().AddPosition("FarmTutorial", QVector2D(size.width() * 0.3f, 300));
        get<ScreenPositionsRepository>().AddPosition("MillTutorial", QVector2D(size.width() * 0.6f, 260));
        stage.make("TownHud.qml", view, {.place = &stage.root()});
    }
    TownData& town() { return TestWorld::town("GrasSettingTown1"); }
    ProducerData& producer(ProducerType type) { return *town().GetProducerDataOfLocation(type); }

    TestWindow window;
};

TEST(FirstTownTest, aStarvingProducerSaysWhatItLacksAndWhatWouldHelp) {
    FirstTown game({1280, 720});
    game.select(ProducerType::MillTutorial);
    const auto& outlook = game.add<ProducerOutlook>("ProducerOutlook {}");
    game.run(0.1);
    const auto need = [&] { return outlook.needs().value(0).value<ProductNeed>(); };
    EXPECT_EQ(need().productKey, "product.Wheat");
    EXPECT_EQ(need().supplierKey, "producer.Farm");
    EXPECT_EQ(need().adviceKey, "producer.supplier.hire");
    EXPECT_LT(need().arriving.toInt(), need().needed.toInt());

    auto& upgrades = game.get<ProducerUpgradeService>();
    game.town().SetCurrency(SoftCurrency::Money, 1e12);
    upgrades.MultipleWorkerUpgradesForProducer(game.producer(ProducerType::FarmTutorial), 1);
    upgrades.MultipleOutputUpgradesForProducer(game.producer(ProducerType::FarmTutorial), 30);
    game.run(0.1);
    EXPECT_EQ(need().adviceKey, "producer.supplier");
    EXPECT_EQ(need().arriving, need().needed);

    ProducerData& mill = game.producer(ProducerType::MillTutorial);
    const double money = mill.ConstantMoneyPerTick() + outlook.upgradeGain().toDouble();
    const double speed = mill.ConstantLabourPerSecond() * (1 + outlook.hireGain().toDouble() / 100);
    upgrades.UpgradeOutputLevelOfProducer(mill);
    upgrades.UpgradeWorkerLevelOfProducer(mill);
    EXPECT_NEAR(mill.ConstantMoneyPerTick(), money, 1);
    EXPECT_NEAR(mill.ConstantLabourPerSecond(), speed, speed / 100);
}

TEST(FirstTownTest, anUpgradePromisesWhatItBringsWithTheSuppliesThatThereAre) {
    FirstTown game({1280, 720});
    auto& upgrades = game.get<ProducerUpgradeService>();
    upgrades.MultipleWorkerUpgradesForProducer(game.producer(ProducerType::FarmTutorial), 3);
    game.select(ProducerType::MillTutorial);
    const auto& outlook = game.add<ProducerOutlook>("ProducerOutlook {}");
    ProducerData& mill = game.producer(ProducerType::MillTutorial);
    int shortages = 0;
    for (int level = 0; level < 12; ++level) {
        game.run(0.1);
        const double promised = outlook.upgradeGain().toDouble(), before = mill.ConstantMoneyPerTick();
        game.town().SetCurrency(SoftCurrency::Money, 1e12);
        upgrades.UpgradeOutputLevelOfProducer(mill);
        EXPECT_NEAR(std::max(0., mill.ConstantMoneyPerTick() - before), promised, 1) << level;
        shortages += mill.TotalProductionEfficiency() < 1;
    }
    EXPECT_GT(shortages, 5);
}

TEST(FirstTownTest, aGateCelebratesOnlyWhenItOpensInSight) {
    FirstTown game({1280, 720});
    int bursts = 0;
    for (const char* type : {"WorkerUpgradeButton", "Achievements"}) {
        auto& gate = game.add<UnlockGate>(QString("UnlockGate { type: UnlockConditionType.%1 }").arg(type).toUtf8());
        QObject::connect(&gate, &UnlockGate::opened, [&] { ++bursts; });
    }
    game.run(0.1);
    EXPECT_EQ(bursts, 0);
    game.town().Level = 7;
    game.get<MessagingService>().Broadcast(TownEvents::TownLevelChanged, game.town());
    EXPECT_EQ(bursts, 1);
}

TEST(FirstTownTest, everyPriceInDiamondsShowsWhetherItCanBePaid) {
    FirstTown game({1280, 720});
    game.town().TownHallUnlocked = true;
    game.select("TownHall");
    // The managers name no price before their panel slides in.
    HandAnimations animations;
    for (int step = 0; step < 5; ++step) {
        game.run(0.1);
        animations.pass(0.1);
    }
    for (const int stock : {0, 1000}) {
        game.kingdom.Data().HardCurrencyStock = stock;
        int prices = 0;
        forEachBelow(game.stage.root(), [&](QObject& each) {
            const QVariant affordable = each.property("affordable");
            if (!affordable.isValid() || each.property("icon") != "diamond") return;
            ++prices;
            EXPECT_EQ(affordable.toBool(), stock > 0) << qPrintable(each.property("text").toString());
        });
        EXPECT_GE(prices, 2);
    }
}

TEST(FirstTownTest, thePowerUpsFoldInWhenALessonTakesTheirButton) {
    FirstTown game({1280, 720});
    game.town().TownHallUnlocked = true;
    game.select("TownHall");
    game.run(0.5);
    auto& rollout = *findBelow<PowerUpRollout>(&game.stage.root());
    rollout.toggle();
    game.run(0.1);
    ASSERT_TRUE(rollout.property("open").toBool());
    game.get<BlockableService>().BlockAllBut({"MaximizeEfficiencyButton"}, true);
    game.run(0.1);
    EXPECT_FALSE(rollout.property("open").toBool());
}

struct TownHudTest : testing::TestWithParam<WindowCase> {
    static void expectNotificationsAboveTapButton(QQuickItem& root) {
        constexpr int pitch = 74, gap = 12;
        const auto& edge = *findBelow<NotificationContainerViewModel>(&root);
        const int room = edge.property("maximalDisplayedNotifications").toInt();
        const auto heightOf = [](const Component& part, int below) {
            return qobject_cast<QQuickItem*>(part.object())->mapToScene({0, double(below)}).y();
        };
        EXPECT_LE(heightOf(edge, room * pitch - gap), heightOf(*findBelow<TapButtonViewModel>(&root), 0));
    }
};

TEST_P(TownHudTest, fitsEveryWindow) {
    const auto& [name, size, language] = GetParam();
    FirstTown game(size, language);
    const auto photograph = [&](const char* what, const char* figures = "") {
        game.window.expectGood(QStringLiteral("town-%1-%2").arg(what, name));
        EXPECT_THAT(figuresInSight(game.stage.root()), testing::ContainsRegex(figures)) << what;
    };
    photograph("quiet", R"(\[money\] 12... \[worker\] 38 \[diamond\] 240)");
    game.select(ProducerType::MillTutorial);
    game.producer(ProducerType::MillTutorial).OnTickFinished();
    photograph("producer", R"(\[worker\] 45 .*10% \[money\] 9 \[glory\] 6 \[product-flour\] 102)");
    expectNotificationsAboveTapButton(game.stage.root());
    game.select(ProducerType::BakeryTutorial);
    photograph("plot", R"(\[hammer\] \[money\] 9000)");
    game.select("WorkerBuilding");
    photograph("workers", R"(\[hammer\] 45 \[worker\] 8.)");
    game.town().TownHallUnlocked = true;
    game.select("TownHall");
    photograph("hall", R"(\[money\] 7 \[glory\] 4 \[dispatcher-away\] \[diamond\] 40)");
    findBelow<PowerUpRollout>(&game.stage.root())->toggle();
    photograph("power-ups", R"(\[hat\] \[diamond\] 100 \[warp\] \[diamond\] 100 \[lantern\] \[diamond\] 50)");
    game.select("WorkerBuilding");
    photograph("lodge");
    game.deselect();
    photograph("idle");
}

/// The share of an item that lies in this area of the window.
double shareIn(const QRectF& area, const QQuickItem& item) {
    const QRectF place = item.mapRectToScene(item.boundingRect()), inside = place & area;
    return inside.width() * inside.height() / (place.width() * place.height());
}

double mostHiddenWord(const QQuickItem& item, const QRectF& hand) {
    if (!item.isVisible() || item.opacity() == 0) return 0;
    const bool isWord = item.inherits("QQuickText") && !item.property("text").toString().isEmpty();
    double most = isWord ? shareIn(hand, item) : 0;
    for (const QQuickItem* child : item.childItems())
        most = std::max(most, mostHiddenWord(*child, hand));
    return most;
}

TEST_P(TownHudTest, theHandOfALessonIsInSightAtEveryButton) {
    const auto& [name, size, language] = GetParam();
    FirstTown game(size, language);
    game.town().TownHallUnlocked = true;
    const auto& side = game.add<FreeSide>("anchors.fill: parent; InterfaceCanvas { PointingHand { shown: true } }");
    auto& hand = *qobject_cast<QQuickItem*>(side.object());
    const auto drawnHand = [&] {
        const QQuickItem* icon = nullptr;
        forEachBelow(hand, [&](QObject& each) {
            if (each.property("name") == "hand") icon = qobject_cast<QQuickItem*>(&each);
        });
        return icon;
    };
    // Returns the share of the most hidden word.
    const auto pointAtButtons = [&](const char* panel) {
        const Picture arrival(game.window, 0.8);
        std::vector<const QQuickItem*> buttons;
        forEachBelow(game.stage.root(), [&](QObject& each) {
            const auto* item = qobject_cast<QQuickItem*>(&each);
            const bool isButton = item && item->metaObject()->indexOfProperty("affordable") >= 0;
            if (isButton && item->isVisible()) buttons.push_back(item);
        });
        EXPECT_FALSE(buttons.empty()) << panel;
        double mostHidden = 0;
        for (const QQuickItem* button : buttons) {
            hand.setProperty("place", hand.parentItem()->mapRectFromItem(button, button->boundingRect()));
            Picture(game.window, 0.1).save(QStringLiteral(PICTURES "/hand-%1-%2.png").arg(panel, name));
            EXPECT_GT(shareIn(game.window.contentItem()->boundingRect(), *drawnHand()), 0.9) << panel;
            const QRectF covered = drawnHand()->mapRectToScene(drawnHand()->boundingRect());
            mostHidden = std::max(mostHidden, mostHiddenWord(game.stage.root(), covered));
        }
        return mostHidden;
    };
    game.select(ProducerType::MillTutorial);
    EXPECT_LT(pointAtButtons("producer"), 0.2) << "all figures must stay readable";
    game.select("TownHall");
    pointAtButtons("hall");
    game.select(ProducerType::BakeryTutorial);
    EXPECT_LT(pointAtButtons("plot"), 0.2) << "the name must stay readable";
    const QRectF atLeftEdge(14, 146, 64, 64);
    hand.setProperty("place", atLeftEdge);
    EXPECT_GT(shareIn(game.window.contentItem()->boundingRect(), *drawnHand()), 0.9);
}

INSTANTIATE_TEST_SUITE_P(, TownHudTest, testing::ValuesIn(everyWindow), WindowCase::nameOf);

}
}
