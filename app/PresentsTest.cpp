#include "app/Game.h"
#include "engine/testing/TemporaryFolder.h"
#include "production/model/ProducerUpgradeService.h"
#include "production/model/SoftCurrencyService.h"
#include "rewards/dailybonus/DailyBonusRewardEntry.h"
#include "rewards/granting/RewardService.h"
#include "rewards/inventory/InventoryService.h"
#include "state/InventoryData.h"
#include "state/KingdomDataRepository.h"
#include "world/towns/RegionTownsService.h"

#include <QCoreApplication>
#include <QElapsedTimer>
#include <QMouseEvent>
#include <QQuickItem>
#include <gtest/gtest.h>
#include <optional>

namespace Quillmere {
namespace {

/// The real game with its server, played by hand.
struct PresentsTest : testing::Test {
    PresentsTest() { qputenv("XDG_DATA_HOME", folder.path("").toUtf8()); }

    template<class Condition>
    static bool waitFor(Condition condition) {
        QElapsedTimer time;
        time.start();
        while (!condition()) {
            if (time.hasExpired(60'000)) return false;
            QCoreApplication::processEvents(QEventLoop::AllEvents, 20);
        }
        return true;
    }
    static void rest(int milliseconds) {
        QElapsedTimer time;
        time.start();
        waitFor([&] { return time.hasExpired(milliseconds); });
    }

    void start() {
        game.emplace();
        ASSERT_TRUE(waitFor([&] { return game->isPlaying(); }));
        rest(1000);
    }
    void keepPicture(const char* name) { game->window().grabWindow().save(QString(PICTURES "/game-%1.png").arg(name)); }

    void tap(QPointF place) {
        const auto send = [&](QEvent::Type type, Qt::MouseButton button, Qt::MouseButtons buttons) {
            QMouseEvent event(type, place, game->window().mapToGlobal(place), button, buttons, Qt::NoModifier);
            QCoreApplication::sendEvent(&game->window(), &event);
            rest(100);
        };
        send(QEvent::MouseMove, Qt::NoButton, Qt::NoButton);
        send(QEvent::MouseButtonPress, Qt::LeftButton, Qt::LeftButton);
        send(QEvent::MouseButtonRelease, Qt::LeftButton, Qt::NoButton);
        rest(700);
    }
    bool offers(const QString& text) { return find(*game->window().contentItem(), text); }
    void press(const QString& text) {
        QPointF place;
        ASSERT_TRUE(waitFor([&] {
            QQuickItem* button = find(*game->window().contentItem(), text);
            if (!button) return false;
            // Panels slide in.
            const QPointF former = std::exchange(place, button->mapToScene(button->boundingRect().center()));
            rest(200);
            return former == place;
        })) << qPrintable(text);
        tap(place);
    }
    /// Again when something took the touch, such as the sign of a lost connection on a busy machine.
    template<class Condition>
    void pressUntil(const char* text, Condition done) {
        ASSERT_TRUE(waitFor([&] {
            if (offers(text)) press(text);
            return done();
        })) << text;
    }
    /// The control that bears this text or icon.
    static QQuickItem* find(QQuickItem& place, const QString& text) {
        if (!place.isVisible() || !place.isEnabled()) return nullptr;
        const bool isNamed = place.property("text") == text || place.property("icon") == text;
        if (isNamed && place.metaObject()->indexOfSignal("clicked()") >= 0) return &place;
        for (QQuickItem* child : place.childItems())
            if (QQuickItem* found = find(*child, text)) return found;
        return nullptr;
    }

    Container& view() { return game->scenes().find("TownView")->container(); }
    TownData& town() { return view().get<TownData>(); }
    double money() { return town().GetCurrency(SoftCurrency::Money); }

    TemporaryFolder folder;
    std::optional<Game> game;
};

TEST_F(PresentsTest, andTimeLeapsArePaidOnce) {
    start();
    auto& kingdom = view().get<KingdomDataRepository>().Data();
    while (town().Level < 20)
        view().get<SoftCurrencyService>().AddCurrency(town(), SoftCurrency::Glory, 1000);
    ProducerData& farm = *town().GetProducerDatas().front();
    town().SetCurrency(SoftCurrency::Money, 1e6);
    town().SetCurrency(SoftCurrency::Worker, 1000);
    view().get<ProducerUpgradeService>().MultipleOutputUpgradesForProducer(farm, 10);
    view().get<ProducerUpgradeService>().MultipleWorkerUpgradesForProducer(farm, 3);
    view().get<RewardService>().ClaimReward(RewardType::TownTimeWarp, 1);

    pressUntil("Town Hall", [&] { return offers("Power-ups"); });
    pressUntil("Power-ups", [&] { return offers("Time leap"); });
    keepPicture("power-ups");
    pressUntil("Time leap", [&] { return offers("Leap!"); });
    pressUntil("Leap!", [&] { return !offers("Leap!"); });
    rest(300);
    keepPicture("time-leap");
    ASSERT_TRUE(waitFor([&] { return offers("Collect"); }));
    const double before = money();
    pressUntil("Collect", [&] { return !offers("Collect"); });
    keepPicture("time-leap-collected");
    EXPECT_GT(money(), before + 14400);

    // With the second town come the presents.
    kingdom.TownBuildCurrencyAmount = 1e6;
    TownData& second = *kingdom.GetTownDataOfLocation("GrasSettingTown2");
    view().get<RegionTownsService>().StartBuildingTown(second);
    view().get<RegionTownsService>().FinishBuildingTownWithDiamonds(second);
    const auto present = [&] { return findBelow<DailyBonusRewardEntry>(game->window().contentItem()); };
    const auto tapPresent = [&] {
        auto* entry = present();
        ASSERT_TRUE(entry);
        const auto* place = qobject_cast<QQuickItem*>(entry->object());
        tap(place->mapToScene(place->boundingRect().center()));
    };
    const auto claimed = [&] {
        return view().get<DailyBonusDataRepository>().Data().MonthlyDailyBonusCard.get()->RewardsClaimedAmount.get();
    };
    ASSERT_TRUE(waitFor(present));
    rest(1000);
    keepPicture("presents");
    tapPresent();
    keepPicture("present-opened");
    EXPECT_EQ(claimed(), 1);
    rest(1500);
    keepPicture("presents-tomorrow");

    game.reset();
    start();
    pressUntil("menu", [&] { return offers("Daily presents"); });
    pressUntil("Daily presents", [&] { return offers("The monthly card"); });
    pressUntil("The monthly card", present);
    rest(1000);
    tapPresent();
    keepPicture("presents-again");
    EXPECT_EQ(claimed(), 1);
    EXPECT_EQ(view().get<InventoryService>().GetDataOf(InventoryItemType::TownTimeWarp).Amount, 0);
}

}
}
