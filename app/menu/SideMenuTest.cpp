#include "app/menu/SideMenu.h"
#include "app/testing/TestTownView.h"
#include "app/testing/TestWindow.h"
#include "core/blocking/GlobalBlockableID.h"
#include "core/messages/MessageKeys.h"
#include "engine/input/Input.h"
#include "engine/testing/FiguresInSight.h"
#include "progression/vip/VIPService.h"
#include "rewards/dailybonus/DailyBonusService.h"
#include "ui/views/ViewPresenter.h"
#include "ui/views/ViewService.h"

#include <QMouseEvent>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

/// The menu over an open town, with the screens that it leads to.
struct MenuGame : TestTownView {
    explicit MenuGame(QLocale::Language language = QLocale::English) : TestTownView(language) {
        for (const auto gate : {UnlockConditionType::SideMenu, UnlockConditionType::Achievements,
                                UnlockConditionType::MenuShopButton, UnlockConditionType::MenuPowerUpButton})
            openGate(gate);
        kingdom.Data().UserData.SoundSettings.Sound = false;
        open();
        stage.make("SideMenuLook.qml", view, {.place = &stage.root()});
        auto* screens = new QQmlComponent(&stage, &stage);
        screens->setData(
            "import QtQuick\nimport Fernhallow\n"
            "Item { anchors.fill: parent; ViewStack { type: ViewStackType.ScreenStack } ViewPresenter {} }",
            QUrl());
        stage.make(screens, view, {.place = &stage.root()});
        menu = findBelow<SideMenu>(&stage.root());
        frame(0.02);
    }

    bool isOpen() { return menu->property("open").toBool(); }
    ViewKind shown() { return get<ViewService>().GetStack(ViewStackType::ScreenStack).GetActiveViewType(); }

    SideMenu* menu = nullptr;
};

struct SideMenuTest : testing::Test, MenuGame {
    SideMenuTest() {
        _heard = messages.subscribe(GeneralEvents::MenuDisplay, [this](bool open) { story += open ? "+" : "-"; });
    }
    void block(GlobalBlockableID id, bool blocked) { get<BlockableService>().SetBlockable(enumName(id), blocked); }
    void pressBack() { get<BackActionService>().PerformBackAction(); }

    std::string story;

private:
    Subscription _heard;
};

TEST_F(SideMenuTest, tellsEveryChangeOnce) {
    menu->toggle();
    menu->swipe(SwipeDetector::RIGHT);
    EXPECT_TRUE(isOpen() && kingdom.Data().SideMenuOpen);
    messages.Broadcast(GeneralEvents::CloseMenu);
    messages.Broadcast(GeneralEvents::CloseMenu);
    EXPECT_FALSE(isOpen() || kingdom.Data().SideMenuOpen);
    menu->swipe(SwipeDetector::UP);
    menu->swipe(SwipeDetector::RIGHT);
    menu->swipe(SwipeDetector::LEFT);
    EXPECT_EQ(story, "+-+-");
}

TEST_F(SideMenuTest, whoHasBoughtACardCanOpenItBeforeTheGateDoes) {
    const QObject* entry = nullptr;
    forEachBelow(stage.root(), [&](QObject& each) {
        if (each.property("key") == "dailyBonus.screen" && each.property("usable").isValid()) entry = &each;
    });
    ASSERT_TRUE(entry);
    EXPECT_FALSE(entry->property("usable").toBool());
    get<DailyBonusService>().AddBoughtDailyBonusCardDatas(dailyBonus.Data(), 1);
    EXPECT_TRUE(entry->property("usable").toBool());
}

TEST_F(SideMenuTest, closesByTheBackKeyAndLeavesNothingForItBehind) {
    menu->toggle();
    pressBack();
    EXPECT_FALSE(isOpen());
    menu->toggle();
    menu->toggle();
    pressBack();
    EXPECT_EQ(story, "+-+-");
}

TEST_F(SideMenuTest, staysAsItIsWhileTheTutorialBlocksIt) {
    block(GlobalBlockableID::SideMenuSwipe, true);
    menu->swipe(SwipeDetector::RIGHT);
    EXPECT_FALSE(isOpen());
    block(GlobalBlockableID::SideMenuSwipe, false);
    block(GlobalBlockableID::ToggleSideMenuButton, true);
    menu->swipe(SwipeDetector::RIGHT);
    menu->toggle();
    EXPECT_FALSE(isOpen());
}

TEST_F(SideMenuTest, aTapBesideItClosesItUnlessItsButtonIsBlocked) {
    TestWindow window(*this, {640, 360});
    const auto tapBeside = [&window] {
        const QPointF place(600, 300);
        for (const auto& [type, held] :
             {std::pair(QEvent::MouseButtonPress, Qt::LeftButton), {QEvent::MouseButtonRelease, Qt::NoButton}}) {
            QMouseEvent event(type, place, window.mapToGlobal(place), Qt::LeftButton, held, {});
            QCoreApplication::sendEvent(&window, &event);
        }
    };
    menu->toggle();
    const Picture whileItComesIn(window, 0.3);
    block(GlobalBlockableID::ToggleSideMenuButton, true);
    tapBeside();
    EXPECT_TRUE(isOpen());
    block(GlobalBlockableID::ToggleSideMenuButton, false);
    tapBeside();
    EXPECT_FALSE(isOpen());
}

TEST_F(SideMenuTest, opensScreensInPlaceOfEachOther) {
    menu->toggle();
    menu->show(ViewKind::SettingsScreen);
    EXPECT_FALSE(isOpen());
    menu->toggle();
    menu->show(ViewKind::AchievementsScreen);
    EXPECT_EQ(shown(), ViewKind::AchievementsScreen);
    pressBack();
    EXPECT_EQ(shown(), ViewKind::Undefined);
}

TEST_F(SideMenuTest, theBagLeadsToThePowerUpsOfTheShop) {
    menu->toggle();
    const auto items = menu->object()->findChildren<QQuickItem*>();
    const auto bag =
        std::ranges::find(items, "bag", [](QQuickItem* item) { return item->property("icon").toString(); });
    ASSERT_TRUE(bag != items.end() && (*bag)->isVisible() && (*bag)->isEnabled());
    QMetaObject::invokeMethod(*bag, "clicked");
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(shown(), ViewKind::ShopScreen);
    EXPECT_EQ(get<ViewService>().GetStack(ViewStackType::ShopTabStack).GetActiveViewType(), ViewKind::ShopInventoryTab);
}

struct SideMenuPicturesTest : testing::TestWithParam<WindowCase> {};

TEST_P(SideMenuPicturesTest, fitsEveryWindow) {
    const auto& [name, size, language] = GetParam();
    MenuGame game(language);
    TestWindow window(game, size);
    game.kingdom.Data().HardCurrencyStock = 240;
    game.buildAll(7, 20, 3);
    const auto photograph = [&, name = name](const char* what, const char* figures = "") {
        window.expectGood(QStringLiteral("%1-%2").arg(what, name));
        EXPECT_THAT(figuresInSight(game.stage.root()), testing::ContainsRegex(figures)) << what;
    };
    photograph("menu-closed");
    game.get<VIPService>().SetPoints(500);
    game.menu->toggle();
    photograph("menu-open");
    game.menu->show(ViewKind::AchievementsScreen);
    photograph("achievements", R"(0 \w+ 5 \[diamond\] 5)");
    game.menu->show(ViewKind::SettingsScreen);
    photograph("settings");
    game.get<DailyBonusService>().AddBoughtDailyBonusCardDatas(game.dailyBonus.Data(), 1);
    game.dailyBonus.Data().BoughtDailyBonusCards()[0]->Rewards.resize(25);
    game.menu->show(ViewKind::DailyBonusCardsScreen);
    photograph("presents", R"(\[gift\] 0 / 25 \[hourglass\])");
}

INSTANTIATE_TEST_SUITE_P(, SideMenuPicturesTest, testing::ValuesIn(everyWindow), WindowCase::nameOf);

}
}
