#include "app/testing/PlayedGame.h"
#include "online/account/BackendUser.h"
#include "online/alias/PlayerAliasViewModel.h"
#include "production/model/ProducerUpgradeService.h"
#include "ui/views/NavigationService.h"
#include "world/camera/TownViewCameraHandler.h"

#include <QClipboard>

namespace Quillmere {
namespace {

struct FingersPlayedTest : testing::Test, PlayedGame {
    void pinch(double from, double to) {
        const QPointF middle(screen().width() / 2, screen().height() * 0.4);
        for (int step = 0; step <= 10; ++step) {
            const QPointF half(std::lerp(from, to, step / 10.) / 2, 0);
            const auto state = step == 0   ? QEventPoint::Pressed
                               : step < 10 ? QEventPoint::Updated
                                           : QEventPoint::Released;
            touch({{state, middle - half}, {state, middle + half}});
            watch(30, 1);
        }
        watch(500);
    }
    /// Two thumbs in turns: each comes down just before the other is lifted.
    void drum(QPointF place, int taps) {
        constexpr auto Down = QEventPoint::Pressed, Rests = QEventPoint::Stationary, Up = QEventPoint::Released,
                       Away = QEventPoint::Unknown;
        const QPointF thumbs[] = {place - QPointF(12, 0), place + QPointF(12, 0)};
        const auto send = [&](QEventPoint::State left, QEventPoint::State right) {
            touch({{left, thumbs[0]}, {right, thumbs[1]}});
            rest(60);
        };
        send(Down, Away);
        for (int tap = 2; tap < taps; tap += 2) {
            send(Rests, Down), send(Up, Rests);
            send(Down, Rests), send(Rests, Up);
        }
        send(Rests, Down), send(Up, Rests), send(Away, Up);
    }
    double zoom() { return view().get<TownViewCameraHandler>().CurrentCameraZoom(); }
    double place() { return view().get<TownViewCameraHandler>().TargetPosition().x(); }
};

TEST_F(FingersPlayedTest, aDesktopWithATouchScreenIsPlayedByFingersAndMouse) {
    start();
    game->window().removeEventFilter(&undisturbed);
    town().SetCurrency(SoftCurrency::Money, 1e6);
    // This level unlocks moving the camera.
    view().get<ProducerUpgradeService>().MultipleOutputUpgradesForProducer(
        *town().GetProducerDataOfLocation(ProducerType::WoodcutterTutorial), 1);
    for (const bool finger : {true, false, true}) {
        usesFinger = finger;
        const ProducerType type = town().GetProducerDatas()[finger ? 0 : 1]->ProducerTypeID;
        const int level = levelOf(type);
        tapBuilding(type);
        press(level ? "Upgrade" : "Build");
        EXPECT_TRUE(waitFor([&] { return levelOf(type) == level + 1; }));

        watch(1500);
        const double before = place();
        drag({screen().width() / 2, screen().height() * 0.4}, {-100, 0});
        EXPECT_GT(place(), before + 3);
        drag({screen().width() / 2, screen().height() * 0.4}, {100, 0});
        EXPECT_EQ(levelOf(type), level + 1) << "one touch, one press";
        town().ObjectSelectionData->SelectedObject = nullptr; // its panel may cover the next building
    }
    const double before = zoom();
    pinch(300, 150);
    EXPECT_GT(zoom(), before + 0.1);
}

TEST_F(FingersPlayedTest, everyQuickTapCounts) {
    start();
    game->window().removeEventFilter(&undisturbed);
    usesFinger = true;
    const ProducerType first = town().GetProducerDatas()[0]->ProducerTypeID;
    view().get<ProducerUpgradeService>().MultipleOutputUpgradesForProducer(*town().GetProducerDataOfLocation(first), 1);
    tapBuilding(first);
    const auto placeOf = [&](const char* look, QPointF part) {
        return *waitForStill([&]() -> std::optional<QPointF> {
            const QQuickItem* item = find(screen(), look);
            return item ? std::optional(item->mapToScene({part.x() * item->width(), part.y() * item->height()}))
                        : std::nullopt;
        });
    };
    const QPointF hand = placeOf("TapButton", {0.5, 0.5});
    const double& taps = kingdom().TapButtonTapped;
    for (int i = 0; i < 10; ++i)
        tap(hand, 40, 0);
    EXPECT_EQ(taps, 10);
    drum(hand, 20);
    EXPECT_EQ(taps, 30);

    tap(placeOf("TapButton", {0.02, 0.5}));
    EXPECT_EQ(taps, 31) << "the button shrinks under a thumb at its rim";

    tap(placeOf("TapButton", {-0.1, 0.5}));
    EXPECT_TRUE(town().ObjectSelectionData->SelectedObject) << "a thumb that misses the hand closes no panel";
    EXPECT_EQ(taps, 31);
}

TEST_F(FingersPlayedTest, swipesOpenAndCloseTheMenuAndOtherDragsFromTheEdgeMoveTheTown) {
    firstSize = {360, 640};
    start();
    game->window().removeEventFilter(&undisturbed);
    usesFinger = true;
    growTo(town(), 10);
    view().get<ProducerUpgradeService>().MultipleOutputUpgradesForProducer(
        *town().GetProducerDataOfLocation(ProducerType::WoodcutterTutorial), 1);
    watch(1000);

    drag({8, 300}, {120, 0}, 0);
    ASSERT_TRUE(waitFor([&] { return findInReach("Settings"); }));
    watch(500);
    drag(centreOf(*findInReach("Settings")), {-80, 0}, 0);
    watch(1000);
    EXPECT_TRUE(isFree()) << "the swipe that closes the menu opens none of its entries";

    const QQuickItem& menu = *findInReach("menu");
    const QPointF edge = menu.mapToScene({menu.width() / 2, menu.height()});
    tap(edge + QPointF(0, 6), 40, 0);
    tap(edge - QPointF(0, 6), 40, 0);
    EXPECT_TRUE(waitFor([&] { return findInReach("Settings"); })) << "a tap right after one that missed the button";
    goBack();

    const double before = place();
    drag({8, 300}, {60, 100});
    EXPECT_NE(place(), before);
    EXPECT_FALSE(findInReach("Settings"));
}

TEST_F(FingersPlayedTest, aSheetIsScrolledTurnedCopiedAndClosedByTouch) {
    firstSize = {360, 640};
    start();
    game->window().removeEventFilter(&undisturbed);
    usesFinger = true;
    // The wheel is endless and begins at a place made from the account's id. This one has enough places on both sides.
    base().get<PlayerAliasViewModel>().SetNamePrefixId("account.wheel.names.4");
    base().get<NavigationService>().OpenAccount();
    const QPointF middle = *waitForStill([&]() -> std::optional<QPointF> {
        const QQuickItem* wheel = shownWith("objectName", "nameWheel");
        return wheel ? std::optional(centreOf(*wheel)) : std::nullopt;
    });
    const auto name = [&] { return shownWith("objectName", "nameWheel")->property("selectedIndex").toInt(); };
    const int first = name();
    for (int i = 0; i < 3; ++i)
        tap(middle + QPointF(0, 36), 100, 0);
    EXPECT_TRUE(waitFor([&] { return name() == first + 3; })) << name() - first;
    drag(middle, {0, 40});
    EXPECT_TRUE(waitFor([&] { return name() < first + 3; }));

    drag({8, 400}, {0, -150});
    EXPECT_TRUE(shownWith("objectName", "nameWheel")) << "a scroll beside the sheet does not close it";
    drag({180, 560}, {0, -300});
    watch(1000);
    forEachBelow(screen(), [](const QObject& object) {
        EXPECT_FALSE(object.property("hovered").toBool()) << "what a finger has left stays highlighted";
    });
    const QString id = base().get<BackendUser>().UserId;
    // Tests that run at the same time share the screen and its clipboard, so this looks at once.
    tap(centreOf(*shownWith("text", id)), 20, 0);
    EXPECT_TRUE(waitFor([&] { return QGuiApplication::clipboard()->text() == id; }));
    watch(300);
    keepPicture("copied");
    tap({8, 400});
    EXPECT_TRUE(waitFor([&] { return !shownWith("objectName", "nameWheel"); }));
}

}
}
