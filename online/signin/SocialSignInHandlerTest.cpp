/*
 * Tests when the start may go on: without a wish to sign in, after an answer, after a sign-out and
 * after an exception. The fake platform stores the answer delegate, and decide() calls it later,
 * so a test can look at the flags before and after. No test here moves the clock, so the flags
 * come from the answers and not from the timeout.
 */
#include "online/signin/SocialSignInHandler.h"
#include "engine/container/Container.h"
#include "engine/frame/Frames.h"
#include "engine/platform/GameServices.h"
#include "engine/storage/Preferences.h"
#include "engine/testing/ManualClock.h"
#include "engine/testing/TemporaryFolder.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

/// A platform that answers when the test says so.
struct Platform : GameServices {
    bool isSignedIn() const override { return signedIn; }
    void signIn(Delegate<bool, const QString&> answer) override {
        if (broken) throw std::runtime_error("broken");
        waiting = answer;
    }
    void signOut() override { signedIn = false; }
    // Needs an earlier signIn() that did not throw, for otherwise there is no delegate to call.
    // The state changes before the answer, so that the two agree when the handler reacts.
    void decide(bool success) {
        signedIn = success;
        (*waiting)(success, {});
    }

    bool signedIn = false;
    bool broken = false;
    std::optional<Delegate<bool, const QString&>> waiting;
};

struct SocialSignInHandlerTest : testing::Test {
    bool startGoesOn() const { return user.SocialBackendUserChecked && user.BackendUserDifferenceHandled; }

    TemporaryFolder folder;
    Preferences preferences{folder};
    Platform platform;
    SocialUser user{platform, preferences};
    SocialService service{platform};
    ManualClock clock;
    Frames frames{clock};
    SocialSignInHandler handler{user, service, platform, frames.routines()};
};

// Relies on the wish to sign in being off in preferences that nobody has written.
TEST_F(SocialSignInHandlerTest, asksNobodyWhoDidNotWishIt) {
    handler.Initialize();
    EXPECT_FALSE(platform.waiting);
    EXPECT_TRUE(startGoesOn());
}

TEST_F(SocialSignInHandlerTest, startWaitsForTheAnswerAndForTheAccountOfWhoIsSignedIn) {
    user.SetSignInOnStart(true);
    handler.Initialize();
    EXPECT_FALSE(startGoesOn());
    platform.decide(true);
    EXPECT_TRUE(user.SignedIn());
    // Signed in is not enough: nothing in this fixture looks up the platform's account, so both
    // flags stay false until the sign-out.
    EXPECT_FALSE(startGoesOn());

    service.SignOut(user);
    EXPECT_TRUE(startGoesOn());
}

TEST_F(SocialSignInHandlerTest, aPlatformThatThrowsHoldsNobodyUp) {
    user.SetSignInOnStart(true);
    // The exception leaves signIn() before a delegate is stored, so the answer comes from the
    // catch block of SocialService.
    platform.broken = true;
    handler.Initialize();
    EXPECT_TRUE(startGoesOn());
}

TEST_F(SocialSignInHandlerTest, aRefusedSignInHoldsNobodyUp) {
    user.SetSignInOnStart(true);
    handler.Initialize();
    platform.decide(false);
    EXPECT_TRUE(startGoesOn());
}

}
}
