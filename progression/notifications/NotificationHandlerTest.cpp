/*
 * Tests which notifications are on the device after the player leaves the game and that they are
 * gone after the return. Each test prepares game data and calls leave(), which pauses the game and
 * reads the device's schedule; tests that leave again resume first and change the data in between.
 * The five reminders are scheduled on every departure, so a size of 5 means that no other event
 * was announced, and 6 means one more.
 */
#include "progression/notifications/NotificationHandler.h"
#include "app/testing/TestWorld.h"
#include "engine/platform/DeviceNotifications.h"
#include "progression/notifications/NotificationModule.h"
#include "progression/notifications/ReminderInstaller.h"
#include "ui/texts/Localizer.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::Pair;

struct NotificationHandlerTest : testing::Test, TestWorld {
    NotificationHandlerTest() {
        templates.bossTowns = WorldTemplates::read().bossTowns;
        installReminders(services);
        begin();
        // Makes sure that the handler exists and listens to the lifecycle before a test pauses the
        // game.
        get<NotificationHandler>();
    }

    // Uses the same clock as the handler, so that the delays it computes match the seconds given
    // here.
    DateTime in(double seconds) { return TimeSyncService::Instance().Now().addSeconds(seconds); }
    /// Leaves the game, and returns the id and delay in seconds of each notification, in the order of their badges.
    std::vector<std::pair<int, int>> leave() {
        // The pause is what makes the handler schedule, so the device is read only after it.
        lifecycle.setPaused(true);
        std::vector<std::pair<int, int>> scheduled;
        for (const DeviceNotification& each : device.scheduled()) {
            const QString& text = each.text;
            EXPECT_EQ(each.badge, int(scheduled.size()) + 1);
            // A text that still contains a key hasn't been localized. Leaving out the first letter
            // covers both "notification." and "localNotification.".
            EXPECT_FALSE(text.isEmpty() || text.contains("otification.")) << qPrintable(text);
            scheduled.emplace_back(each.id, int(each.delay));
        }
        return scheduled;
    }

    // As a member initializer this runs before the constructor's body, and so before
    // installReminders and begin().
    DeviceNotifications& device = get<DeviceNotifications>();
};

constexpr int Day = 86400;

TEST_F(NotificationHandlerTest, remindThePlayerUntilTheGameIsBack) {
    EXPECT_THAT(leave(),
                ElementsAre(Pair(1, Day), Pair(2, 3 * Day), Pair(3, 7 * Day), Pair(4, 17 * Day), Pair(5, 41 * Day)));
    // Quitting schedules a second time, and the count stays at 5 only because the handler cancels
    // the first set before.
    lifecycle.quit();
    EXPECT_EQ(device.scheduled().size(), 5u) << "a paused game that ends schedules nothing twice";
    lifecycle.setPaused(false);
    EXPECT_TRUE(device.scheduled().empty());
}

TEST_F(NotificationHandlerTest, tellWhenTownsAreFinished) {
    auto& building = *town("Town2").TownBuildData;
    building.BuildingStarted = true;
    building.TimeTownBuildingIsFinished = in(90.7);
    // It is at the front because 90 seconds come before the first reminder's day; the fraction of
    // 90.7 is cut off.
    EXPECT_EQ(leave().front(), std::pair(NotificationHandler::ID_TOWN_FINISHED, 90));
    lifecycle.setPaused(false);
    // Less than a whole second is left, so the town gets no message.
    building.TimeTownBuildingIsFinished = in(0.5);
    EXPECT_EQ(leave().size(), 5u);
    lifecycle.setPaused(false);
    building.TimeTownBuildingIsFinished = in(90);
    get<RegionTownsService>().FinishBuildingTownWithDiamonds(town("Town2"));
    EXPECT_EQ(leave().size(), 5u) << "diamonds have finished it before";
}

TEST_F(NotificationHandlerTest, warnAnHourBeforeBossTownsAreReset) {
    // This boss town has the same reset time but isn't set active, so the expected list contains
    // the messages of only one.
    bossTowns.Data().GetBossTownData(BossTownType::GrasSettingBoss).TimeOfReset = in(7200);
    BossTownData& active = bossTowns.Data().GetBossTownData(BossTownType::TropicsSettingBoss);
    active.TimeOfReset = in(7200);
    active.Active = true;
    const int id = NotificationHandler::ID_BOSS_TOWN;
    EXPECT_THAT(leave(), ElementsAre(Pair(id, 3600), Pair(id, 7200), Pair(1, Day), Pair(2, 3 * Day), Pair(3, 7 * Day),
                                     Pair(4, 17 * Day), Pair(5, 41 * Day)));
    lifecycle.setPaused(false);
    // Half an hour is too short for the warning, so the reset message alone joins the five
    // reminders.
    active.TimeOfReset = in(1800);
    EXPECT_EQ(leave().size(), 6u);
}

TEST_F(NotificationHandlerTest, announceTheDailyBonusAtNineInTheMorning) {
    const auto card =
        std::make_shared<DailyBonusCardData>(in(0), in(10 * Day), DailyRewards(), true, std::vector<int>());
    card->DailyBonusClaimable = false;
    card->NextRewardOn = in(60);
    dailyBonus.Data().MonthlyDailyBonusCard = card;
    const QTime now = TimeSyncService::Instance().Now().local().time();
    // After nine secsTo is negative and a day is added: at 10:00 this gives -3600 + 86400 = 82800.
    // At exactly nine it gives a whole day, as the handler does.
    const int wait = now.secsTo(QTime(9, 0)) + (now < QTime(9, 0) ? 0 : Day);
    EXPECT_THAT(leave(), Contains(Pair(int(NotificationHandler::ID_DAILY_BONUS), wait)));
    lifecycle.setPaused(false);
    // A reward that can be claimed already is not announced.
    card->DailyBonusClaimable = true;
    EXPECT_EQ(leave().size(), 5u);
}

TEST_F(NotificationHandlerTest, aLaterStartCanCancelWhatAnEarlierOneScheduled) {
    leave();
    EXPECT_EQ(get<Preferences>().read("NotificationData"), R"({"ScheduledNotifications":[1,2,3,4,5]})");
    ModuleManager modules;
    // A second module on the same device and preferences plays the later start, and knows the ids
    // only from what was stored. It gets a manager of its own, declared first because the module's
    // destructor still uses it.
    NotificationModule(device, get<Preferences>(), modules).CancelAllLocalNotifications();
    EXPECT_TRUE(device.scheduled().empty());
    EXPECT_FALSE(get<Preferences>().has("NotificationData"));
}

}
}
