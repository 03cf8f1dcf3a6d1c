/*
 * Runs Connection against a hand-driven clock, with the fixture itself playing both the network
 * and the server. Tests switch online, account and up, let time pass, and compare the reports,
 * whose texts carry the second at which they came.
 */
#include "core/connectivity/Connection.h"
#include "engine/device/NetworkState.h"
#include "engine/frame/Frames.h"
#include "engine/testing/ManualClock.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;

struct ConnectionTest : testing::Test, Listener, NetworkState, ServerProbe {
    ConnectionTest() {
        connection.OnConnectivityChange.add(*this, [this](const ConnectivityChangedEventArgs& state) {
            reports.push_back(QStringLiteral("%1 s: %2, %3")
                                  .arg(clock.now)
                                  .arg(state.IsConnected ? "connected" : "offline")
                                  .arg(state.IsServerReachable ? "reachable" : "unreachable")
                                  .toStdString());
        });
        connection.Initialize();
    }

    bool isConnected() const override { return online; }
    bool HasAccount() const override { return account; }
    Async<bool> Answers() override {
        ++questions;
        // The delay separates question and answer, so an answer to a question asked at a regular
        // check is reported one check later.
        co_await realSeconds(0.5);
        co_return up;
    }

    void pass(double seconds) {
        // A quarter is exact in binary, so the sums meet whole and half seconds without rounding.
        for (const double end = clock.now + seconds; clock.now < end;) {
            clock.now += 0.25;
            frames.run(0.25);
        }
    }

    // These stand before connection, whose constructor already reads online through isConnected().
    bool online = true, account = true, up = true;
    int questions = 0;
    std::vector<std::string> reports;
    ManualClock clock;
    Frames frames{clock};
    Connection connection{frames.routines(), *this, *this};
};

TEST_F(ConnectionTest, reportsOnceAtTheStartAndThenOnlyChanges) {
    pass(10);
    EXPECT_THAT(reports, ElementsAre("1 s: connected, reachable"));
    online = up = false;
    pass(5);
    // The check at 11 s reports the network and asks the server; the answer comes at 11.5 s and is
    // reported at 12 s.
    EXPECT_THAT(reports,
                ElementsAre("1 s: connected, reachable", "11 s: offline, reachable", "12 s: offline, unreachable"));
}

TEST_F(ConnectionTest, noticesAServerThatStopsAnswering) {
    pass(10);
    up = false;
    // Ends at 59 s, just before the regular question at 60 s. Its answer at 60.5 s is reported at
    // 61 s.
    pass(49);
    EXPECT_EQ(reports.size(), 1u);
    pass(2.5);
    EXPECT_THAT(reports, ElementsAre("1 s: connected, reachable", "61 s: connected, unreachable"));
}

TEST_F(ConnectionTest, seesWithinSecondsThatTheServerIsBack) {
    pass(10);
    up = false;
    pass(90);
    up = true;
    // Five seconds cover the 3 second interval, the half second of the answer and the next check.
    pass(5);
    EXPECT_EQ(reports.size(), 3u);
    const int before = questions;
    pass(50);
    // With the server back the interval is 60 seconds again, so 50 seconds hold at most one
    // regular question.
    EXPECT_LE(questions, before + 1);
}

TEST_F(ConnectionTest, asksNoServerWithoutAnAccount) {
    account = up = false;
    // Long enough for two regular questions, had there been an account.
    pass(130);
    EXPECT_EQ(questions, 0);
    EXPECT_EQ(reports.size(), 1u);
}

TEST_F(ConnectionTest, askedByThePlayerItLooksAtOnce) {
    pass(10);
    up = false;
    questions = 0;
    connection.CheckReachability();
    pass(0.75);
    // Reported with the answer, not at the regular check at 11 s.
    EXPECT_EQ(reports.back(), "10.5 s: connected, unreachable");
    const int before = questions;
    connection.CheckReachability();
    // A second call within 60 seconds only compares states, and nothing has changed since the
    // report.
    EXPECT_EQ(questions, before);
}

}
}
