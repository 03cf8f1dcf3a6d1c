#include "app/testing/TestTownView.h"
#include "core/blocking/BlockableService.h"
#include "core/messages/MessageKeys.h"
#include "ui/notifications/NotificationContainerViewModel.h"
#include "ui/screen/ScreenPositionsRepository.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

using enum NotificationType;

struct NotificationsTest : testing::Test, TestTownView {
    NotificationsTest() {
        open();
        container = &add<NotificationContainerViewModel>(
            "NotificationContainerViewModel { notificationTypesAllowed: "
            "[NotificationType.Tutorial, NotificationType.LevelUp, NotificationType.BossTown] }");
        run(0.1);
    }

    NotificationsData::Request request(NotificationType type, const char* icon, const TownData* town = nullptr) {
        auto request = std::make_shared<NotificationData>();
        *request = {.Type = type, .Town = town, .Icon = icon, .Activate = [this] { ++taps; }};
        all().AddDisplayRequestedNotification(request);
        return request;
    }
    GameNotification* panel(const QString& icon) {
        GameNotification* found = nullptr;
        forEachBelow(*container->object(), [&](QObject& below) {
            auto* panel = dynamic_cast<GameNotification*>(&below);
            if (panel && !isDoomed(panel) && panel->property("icon") == icon) found = panel;
        });
        return found;
    }
    /// The icons of the panels in their order on screen.
    std::string shown() {
        std::map<int, std::string> places;
        for (const char* icon : {"a", "b", "c", "d", "e"})
            if (GameNotification* found = panel(icon)) places[found->property("position").toInt()] += icon;
        std::string icons;
        for (const auto& [place, icon] : places)
            icons += icon;
        return icons;
    }
    int placeOf(const QString& icon) { return panel(icon)->property("place").toInt(); }

    NotificationsData& all() { return get<NotificationsData>(); }
    NotificationContainerViewModel* container;
    int taps = 0;
};

TEST_F(NotificationsTest, urgentOnesTakeThePlaceOfTheLastUntilTheyAreOver) {
    for (const char* icon : {"a", "b", "c"})
        request(LevelUp, icon);
    const auto addUrgent = [this](const char* icon, int urgency) {
        const NotificationData data{.Type = BossTown, .Icon = icon, .Urgency = urgency};
        const auto urgent = std::make_shared<NotificationData>(data);
        all().AddDisplayRequestedNotification(urgent);
        return urgent;
    };
    const auto first = addUrgent("d", 1);
    EXPECT_EQ(shown(), "abd");
    const auto second = addUrgent("e", 2);
    EXPECT_EQ(shown(), "ade");
    container->setProperty("maximalDisplayedNotifications", 2);
    EXPECT_EQ(shown(), "de");
    container->setProperty("maximalDisplayedNotifications", 1);
    EXPECT_EQ(shown(), "e");
    container->setProperty("maximalDisplayedNotifications", 2);
    all().RemoveDisplayRequestedNotification(first);
    all().RemoveDisplayRequestedNotification(second);
    run(1.1);
    EXPECT_EQ(shown(), "ab");
}

TEST_F(NotificationsTest, standInTheOrderOfTheirKindsAsFarAsThereIsRoom) {
    request(LevelUp, "a");
    request(Shop, "b");
    const auto tutorial = request(Tutorial, "c");
    request(LevelUp, "d");
    request(Tutorial, "e");
    EXPECT_EQ(shown(), "cad");
    container->setProperty("maximalDisplayedNotifications", 1);
    run(0.1);
    EXPECT_EQ(shown(), "a");
    container->setProperty("maximalDisplayedNotifications", 3);
    EXPECT_EQ(shown(), "cad");
    all().RemoveDisplayRequestedNotification(tutorial);
    run(1.1);
    EXPECT_EQ(shown(), "ead");
    all().RemoveAllNotifications(LevelUp);
    run(1.1);
    EXPECT_EQ(shown(), "e");
}

TEST_F(NotificationsTest, tellWhereTheyAreAndObeyTheLessons) {
    request(LevelUp, "a");
    get<BlockableService>().SetBlockable("LevelUpNotification", true);
    run(0.1);
    EXPECT_TRUE(get<ScreenPositionsRepository>().HasKey("LevelUpNotification"));
    panel("a")->click();
    EXPECT_EQ(taps, 0);
    get<BlockableService>().SetBlockable("LevelUpNotification", false);
    run(0.1);
    panel("a")->click();
    EXPECT_EQ(taps, 1);
}

TEST_F(NotificationsTest, ofATownAreShownOnlyThere) {
    request(LevelUp, "a", &town("Town2"));
    request(LevelUp, "b", &town());
    EXPECT_EQ(shown(), "b");
}

TEST_F(NotificationsTest, hideAfterAMomentAndComeBackWhenTapped) {
    request(LevelUp, "a");
    EXPECT_EQ(placeOf("a"), GameNotification::Out);
    run(1);
    EXPECT_EQ(placeOf("a"), GameNotification::Shown);
    run(1.5);
    EXPECT_EQ(placeOf("a"), GameNotification::Hidden);

    NotificationType heard = Unset;
    const auto listening = messages.subscribe(GeneralEvents::NotificationActivated, [&](GameNotification& panel) {
        heard = panel.GetNotificationData()->Type;
    });
    panel("a")->click();
    EXPECT_EQ(taps, 1);
    EXPECT_EQ(heard, LevelUp);
    EXPECT_EQ(placeOf("a"), GameNotification::Shown);
}

TEST_F(NotificationsTest, thatAreDoneByATapLeaveForGood) {
    request(LevelUp, "a");
    panel("a")->setProperty("destroyAfterActivation", true);
    run(2.5);
    EXPECT_EQ(placeOf("a"), GameNotification::Hidden) << "nobody has tapped it";
    panel("a")->click();
    run(2.2);
    EXPECT_FALSE(all().Find(LevelUp));
    run(1);
    EXPECT_EQ(shown(), "");
}

}
}
