#include "app/testing/HastyEdition.h"
#include "app/testing/PlayedGame.h"
#include "engine/testing/StandInOpener.h"
#include "production/model/ProducerUpgradeService.h"
#include "rewards/granting/RewardService.h"
#include "rewards/inventory/InventoryService.h"
#include "state/features/BossTownDataRepository.h"
#include "state/features/InventoryData.h"
#include "ui/views/ViewService.h"
#include "ui/views/ViewStack.h"
#include "world/kingdom/RegionTownsService.h"

#include <QRegularExpression>

namespace Quillmere {
namespace {

using namespace std::chrono_literals;

int numberFromEnvironment(const char* name, int otherwise) {
    return qEnvironmentVariableIsSet(name) ? qEnvironmentVariableIntValue(name) : otherwise;
}

/// Plays random actions that a player can do by hand. MONKEY_SEED and MONKEY_STEPS choose the run. Frames take real
/// time, so the same seed plays only much the same game: every step is printed. "Leave" ends nothing, for tests run no
/// main loop.
struct MonkeyPlayedTest : testing::Test, PlayedGame {
    MonkeyPlayedTest() {
        edition = &hasty;
        firstSize = shapes.front();
        faults.expect("Starting Purchase for Package");
        faults.expect("Shop Payment");
        // The device slept while a start asked for the time, so the game asks again.
        faults.expect("the answer is too old) - Retry");
    }
    ~MonkeyPlayedTest() override { game.reset(); }

    /// Some towns are left to be founded, and some producers to be built.
    void growKingdom() {
        base().get<BossTownDataRepository>().Data().GetBossTownData(BossTownType::GrasSettingBoss).NextSettingUnlocked =
            true;
        kingdom().TownBuildCurrencyAmount = 1e6;
        kingdom().HardCurrencyStock = 5000;
        for (const char* id : {"GrasSettingTown1", "GrasSettingTown2", "GrasSettingTown3", "GrasSettingTown4",
                               "GrasSettingTownBoss", "TropicalSettingTown1"})
            growTown(*kingdom().GetTownDataOfLocation(id));
        for (const RewardType item : {RewardType::TownTimeWarp, RewardType::RegionTimeWarp, RewardType::EventfulDays})
            base().get<RewardService>().ClaimReward(item, 3);
        base().get<RewardService>().ClaimReward(RewardType::ProducerCardFragment, 40);
    }
    void growTown(TownData& town) {
        auto& towns = base().get<RegionTownsService>();
        towns.CheckTownBuildingPossible(town);
        towns.StartBuildingTown(town);
        towns.FinishBuildingTownWithDiamonds(town);
        town.SetCurrency(SoftCurrency::Money, 1e18);
        town.SetCurrency(SoftCurrency::Worker, 1e3);
        const auto producers = town.GetProducerDatas();
        for (ProducerData* producer : producers | std::views::take(producers.size() - 1)) {
            base().get<ProducerUpgradeService>().MultipleOutputUpgradesForProducer(*producer, 15);
            base().get<ProducerUpgradeService>().MultipleWorkerUpgradesForProducer(*producer, 3);
        }
        growTo(town, 20);
    }

    template<class List>
    auto anyOf(const List& list) {
        return list[dice.whole(0, int(std::size(list)) - 1)];
    }
    QPointF anyPlace() { return {dice.between(0, screen().width()), dice.between(0, screen().height())}; }
    /// The control's name without digits, so that a countdown does not count as a new button every second.
    static QString nameOf(const QQuickItem& control) {
        const QString text = control.property("text").toString().remove(QRegularExpression("\\d"));
        return lookOf(control) + ' ' + text + ' ' + control.property("icon").toString();
    }

    /// Taps a random control, and prefers the ones that were tapped least, to reach all parts of the game.
    void tapControl() {
        const QList<QQuickItem*> controls = controlsInReach(screen());
        if (controls.isEmpty()) return tapAnywhere();
        const auto familiarity = [&](const QQuickItem* control) { return timesPressed.value(nameOf(*control)); };
        const QQuickItem* control =
            std::ranges::min({anyOf(controls), anyOf(controls), anyOf(controls)}, {}, familiarity);
        tapOn(*control);
    }
    void tapOn(const QQuickItem& control) {
        ++timesPressed[nameOf(control)];
        qInfo("monkey:   %s", qPrintable(nameOf(control)));
        const QPointF place = centreOf(control);
        for (int taps = anyOf(std::array{1, 1, 1, 1, 2, 3}); taps > 0; --taps)
            tap(place, anyOf(std::array{0, 20}), 0);
    }
    void tapAnywhere() { tap(anyPlace(), 30, 0); }
    void dragAnywhere() {
        const QPointF from = anyPlace();
        drag(from, anyPlace() - from, anyOf(std::array{0, 100}));
    }
    void turnWheel() {
        const QPointF place = anyPlace();
        QWheelEvent event(place, game->window().mapToGlobal(place), {}, {0, 120 * dice.whole(-4, 4)}, {}, {},
                          Qt::NoScrollPhase, false);
        QCoreApplication::sendEvent(&game->window(), &event);
    }
    void typeSomething() { type(anyOf(QStringList{"7", "123456789012", "fern-hall-ow01", "<b>%1{0}'\"ä"})); }
    void pressBack() { key(Qt::Key_Escape, {}, {}, 20); }
    void turnWindow() { game->window().resize(firstSize = anyOf(shapes)); }
    void skipTime() { hasty.skip(anyOf(std::array<std::chrono::seconds, 6>{1s, 20s, 5min, 3h, 26h, 24h * 15})); }
    void pause() {
        lifecycle->setPaused(true);
        skipTime();
        rest(50);
        lifecycle->setPaused(false);
    }
    void restartInPlace() { game->restart(); }
    void startAgain() {
        game.reset();
        skipTime();
        begin();
    }
    void begin() {
        start();
        if (!HasFatalFailure()) lifecycle = &base().get<Lifecycle>();
    }

    /// Whether a popup is appearing or vanishing. Another press of the back key would then close what lies beneath.
    bool isPopupOnItsWay() {
        int popups = 0, shown = 0;
        forEachBelow(screen(), [&](QObject& below) {
            if (const auto* popup = dynamic_cast<PopupViewModel*>(&below))
                ++popups, shown += popup->property("shown").toBool();
        });
        return popups && !shown;
    }

    /// Closes everything with the back key. Anything that stays open must have a button to close it, or end by itself.
    void leaveEverything() {
        int tries = 0;
        const bool hasLeft = waitFor([&] {
            if (isFree()) return true;
            if (isPopupOnItsWay()) return false;
            if (const QQuickItem* stay = find(screen(), "Stay"); stay && isInReach(*stay))
                tap(centreOf(*stay), 20, 0);
            else if (++tries % 8)
                pressBack();
            else
                tapControl();
            watch(250);
            return false;
        });
        ASSERT_TRUE(hasLeft) << "there is no way back to town or map";
    }

    /// Random taps alone seldom get to the screens behind the menu.
    void openScreen() {
        ASSERT_NO_FATAL_FAILURE(leaveEverything());
        tap(centreOf(*find(screen(), "menu")), 20, 400);
        const QList<QQuickItem*> entries = findAll(screen(), "Entry");
        if (entries.isEmpty()) return;
        const QPointer<QQuickItem> entry = anyOf(entries);
        if (!isInReach(*entry)) drag({100, screen().height() - 20}, {0, 100 - screen().height()}, 150);
        rest(300);
        if (entry) tapOn(*entry);
    }

    void checkStocks() {
        if (!game->isPlaying()) return;
        const auto check = [](double stock, const QString& name) {
            EXPECT_TRUE(std::isfinite(stock) && stock >= 0) << qPrintable(name) << " is " << stock;
        };
        check(kingdom().HardCurrencyStock, "the stock of diamonds");
        check(kingdom().TownBuildCurrencyAmount, "the building material");
        for (const InventoryItemType item : enumValues<InventoryItemType>())
            if (item != InventoryItemType::Unset)
                check(base().get<InventoryService>().GetDataOf(item).Amount, enumName(item));
        for (const TownData* town : kingdom().GetTownDatas())
            for (const auto& [currency, stock] : town->Currencies)
                check(stock, enumName(currency) + " of " + town->LocationID);
    }

    struct Habit {
        int weight;
        const char* name;
        void (MonkeyPlayedTest::*act)();
    };
    const Habit& anyHabit() {
        static constexpr Habit habits[] = {
            {120, "taps a control", &MonkeyPlayedTest::tapControl},
            {25, "taps anywhere", &MonkeyPlayedTest::tapAnywhere},
            {18, "drags", &MonkeyPlayedTest::dragAnywhere},
            {5, "turns the wheel", &MonkeyPlayedTest::turnWheel},
            {4, "types", &MonkeyPlayedTest::typeSomething},
            {10, "presses back", &MonkeyPlayedTest::pressBack},
            {6, "turns the window", &MonkeyPlayedTest::turnWindow},
            {3, "lets the device sleep", &MonkeyPlayedTest::skipTime},
            {3, "pauses", &MonkeyPlayedTest::pause},
            {1, "restarts", &MonkeyPlayedTest::restartInPlace},
            {1, "ends and starts again", &MonkeyPlayedTest::startAgain},
            {6, "opens a screen", &MonkeyPlayedTest::openScreen},
            {3, "leaves everything", &MonkeyPlayedTest::leaveEverything},
        };
        int lot =
            dice.whole(1, std::transform_reduce(habits, std::end(habits), 0, std::plus(), std::mem_fn(&Habit::weight)));
        return *std::ranges::find_if(habits, [&](const Habit& habit) { return (lot -= habit.weight) <= 0; });
    }

    static constexpr std::array shapes{QSize(640, 360), QSize(360, 640), QSize(600, 450), QSize(380, 820)};
    const int seed = numberFromEnvironment("MONKEY_SEED", 1);
    Random dice{quint32(seed)};
    HastyEdition hasty{quint32(seed)};
    /// Catches links, so that none opens a real browser.
    StandInOpener links;
    Lifecycle* lifecycle = nullptr;
    QHash<QString, int> timesPressed;
};

TEST_F(MonkeyPlayedTest, findsNoFaultInALateGame) {
    const int steps = numberFromEnvironment("MONKEY_STEPS", 100);
    qInfo("monkey: MONKEY_SEED=%d MONKEY_STEPS=%d", seed, steps);
    ASSERT_NO_FATAL_FAILURE(begin());
    growKingdom();
    for (int step = 1; step <= steps && !HasFailure(); ++step) {
        const Habit& habit = anyHabit();
        qInfo("monkey: %d %s", step, habit.name);
        (this->*habit.act)();
        rest(anyOf(std::array{0, 50, 150, 350}));
        checkStocks();
    }
    if (!HasFailure()) leaveEverything();
    keepPicture(qPrintable(QString("monkey-%1").arg(seed)));
}

/// The one played test that the sanitizers see, so it is short.
TEST_F(MonkeyPlayedTest, opensAndClosesTheScreensOfALateGame) {
    ASSERT_NO_FATAL_FAILURE(begin());
    growKingdom();
    ViewStack& screens = base().get<ViewService>().GetStack(ViewStackType::ScreenStack);
    for (int round = 0; round < 15 && !HasFailure(); ++round)
        for (const ViewKind kind :
             {ViewKind::ShopScreen, ViewKind::SettingsScreen, ViewKind::AchievementsScreen, ViewKind::BluePrintsScreen,
              ViewKind::DailyBonusCardsScreen, ViewKind::AccountScreen, ViewKind::WonderView}) {
            screens.This(kind);
            watch(100);
            // The window has just begun to draw a picture, which is when a screen's 3D view is the hardest to destroy.
            screens.Clear();
            watch(100);
        }
}

}
}
