/*
 * Drives showDue() by hand with a manual clock, so neither the timer nor a desktop is needed.
 */
#include "engine/platform/DesktopNotifications.h"

#include "engine/testing/ManualClock.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct WatchedDesktop : DesktopNotifications {
    using DesktopNotifications::DesktopNotifications;
    // Stands in for the D-Bus call and records the text.
    void show(const DeviceNotification& notification) override { shown << notification.text; }
    QStringList shown;
};

TEST(DesktopNotificationsTest, eachComesWhenItIsDueUnlessItWasCancelled) {
    ManualClock clock;
    WatchedDesktop desktop(clock);
    desktop.schedule({1, 60, "", "once"});
    desktop.schedule({2, 30, "", "cancelled"});
    desktop.schedule({.id = 3, .delay = 100, .title = "", .text = "again", .interval = 50});
    desktop.cancel(2);
    // The repetition after 100 is due at 150, so 149 shows nothing. At 9000 it comes once, however
    // many intervals have passed.
    const std::pair<double, QStringList> moments[] = {
        {59, {}}, {60, {"once"}}, {100, {"again"}}, {149, {}}, {9000, {"again"}}};
    for (const auto& [now, shown] : moments) {
        clock.now = now;
        desktop.showDue();
        EXPECT_EQ(std::exchange(desktop.shown, {}), shown) << now;
    }
}

}
}
