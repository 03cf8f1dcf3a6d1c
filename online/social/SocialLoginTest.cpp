/*
 * Signs in to the social network on one device while a second device, with an account on the same
 * local game server, can own the same profile first. The network's part is answered within the
 * call, but look-ups and links travel over HTTP, so most results are polled with comesTrue. The
 * outcome is read from the server's owner of the social id, from the device's preferences and from
 * the number of restarts.
 */
#include "online/social/SocialLogin.h"

#include "app/testing/TestTownView.h"
#include "engine/platform/SocialNetwork.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/ComesTrue.h"
#include "online/account/AccountSwitch.h"
#include "online/account/AuthenticationService.h"
#include "online/accountscreen/AccountPopup.h"
#include "online/social/FBLogin.h"
#include "online/social/SocialBackend.h"
#include "online/social/SocialConnectsService.h"
#include "online/social/SocialProfile.h"
#include "online/testing/ScriptedServer.h"
#include "online/testing/TestDevice.h"
#include "server/GameServer.h"
#include "ui/popups/PopupCreationService.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

// Calls back inside query and gives the same profile whatever is asked. A test that clears
// signedIn before the login gets a cancelled sign-in.
struct OneProfileNetwork : SocialNetwork {
    bool isSignedIn() const override { return signedIn; }
    QString accessToken() const override { return "SECRET"; }
    void query(const QString&, Delegate<const QString&, const QVariantMap&> answer) override {
        answer({}, {{"id", "ada"}, {"first_name", "Ada"}, {"last_name", "Reed"}});
    }

    bool signedIn = true;
};

// Each device creates its account in the constructor and waits for it, so the server behind the
// port must already be listening. The backend is declared before connects, which is built from it.
struct SocialDevice : TestDevice {
    explicit SocialDevice(int port) : TestDevice(port) { run(get<AuthenticationService>().CreateNewAccount()); }

    QString id() { return get<BackendUser>().UserId; }
    // Waits for the server's answer and throws RequestError when the request fails. Asking through
    // the other device shows what the server holds, not what the first device remembers.
    QString ownerOf(const QString& socialId) {
        return run(connects.FindConnectedUserData(SocialKey::Facebook, socialId)).userId;
    }

    SocialBackend backend{get<RequestHandler>()};
    SocialConnectsService connects{backend, get<Preferences>()};
};

// The order of the members matters: the server needs its folder, the devices need the server's
// port and create their accounts there, and the login refers to everything above it. The login
// takes its account and preferences from the own device, but popups, restarts and frames from the
// test view, which is why restarts can be counted.
struct SocialLoginTest : testing::Test, TestTownView {
    SocialLoginTest() { open(); }

    // Waits until the popup is in the view tree. It throws because ASSERT_TRUE works only in
    // functions that return void, and this one returns a reference.
    AccountPopup& offer() {
        if (!comesTrue([&] { return findBelow<AccountPopup>(&stage.root()); })) throw std::runtime_error("No offer.");
        return *findBelow<AccountPopup>(&stage.root());
    }
    // Must run before the login, so that the look-up finds the profile in other hands.
    void linkToOther() { other.run(other.connects.ConnectUser(SocialKey::Facebook, "ada")); }

    TemporaryFolder serverFolder;
    // The look-up of an account by a social id needs a server for developers; the last test shows
    // the refusal of any other.
    GameServer server{{.folder = serverFolder.path("server"), .isForDevelopers = true}};
    SocialDevice own{server.port()}, other{server.port()};
    OneProfileNetwork network;
    FBLogin adapter{network};
    AccountSwitch accountSwitch{own.get<ProtectedPreferences>(), get<RestartService>()};
    SocialLogin login{adapter,
                      own.connects,
                      get<SocialProfile>(),
                      own.get<BackendUser>(),
                      accountSwitch,
                      get<PopupCreationService>(),
                      get<PopupHandler>(),
                      own.get<Preferences>(),
                      frames.routines()};
};

TEST_F(SocialLoginTest, aFreeProfileIsLinkedUntilThePlayerSignsOut) {
    // Captures from before the login to the end, so that the search for secrets covers the sign-in
    // and the sign-out.
    const CapturedLog log;
    login.Login();
    // Login returns before the server has answered. The key in the preferences is the sign that
    // the link has been made.
    ASSERT_TRUE(comesTrue([&] { return own.get<Preferences>().has("Facebook"); }));
    EXPECT_EQ(get<SocialProfile>().Name, "Ada Reed");
    EXPECT_EQ(other.ownerOf("ada"), own.id());
    EXPECT_TRUE(login.UsesSilentLogin());

    login.Logout();
    // The login's own state must change within Logout, so it is checked at once. Removing the link
    // takes a request, so the key is polled for.
    EXPECT_FALSE(login.IsLoggedIn() || login.UsesSilentLogin());
    ASSERT_TRUE(comesTrue([&] { return !own.get<Preferences>().has("Facebook"); }));
    EXPECT_EQ(other.ownerOf("ada"), "");
    for (const QString& secret : {network.accessToken(), *own.get<BackendUser>().CurrentPin.get()})
        EXPECT_THAT(log.lines, testing::Not(testing::Contains(testing::HasSubstr(secret.toStdString()))));
}

// Accepting the offer must leave the other account's id and PIN for the next start and ask for one
// restart. The link itself stays with its owner.
TEST_F(SocialLoginTest, theProfileOfAnotherAccountLeadsThere) {
    linkToOther();
    login.Login();
    offer().ok();
    EXPECT_EQ(restarts, 1);
    const auto& left = own.get<ProtectedPreferences>();
    EXPECT_EQ(left.read(AccountSwitch::UserIdPreferenceKey), other.id());
    EXPECT_EQ(left.read(AccountSwitch::UserPinPreferenceKey), other.get<BackendUser>().CurrentPin.get());
    EXPECT_EQ(own.ownerOf("ada"), other.id());
}

// Covers the two ways past a foreign link without a restart: the silent sign-in leaves the link
// alone, and a declined offer moves it.
TEST_F(SocialLoginTest, aLinkMovesOnlyWhenThePlayerSaysSo) {
    linkToOther();
    // No popup is answered here, so the silent sign-in has to finish without a question.
    login.LoginSilently();
    ASSERT_TRUE(comesTrue([&] { return login.IsLoggedIn(); }));
    EXPECT_EQ(own.ownerOf("ada"), other.id());

    login.Login();
    // Cancel refuses only the restart. The sign-in goes on and the owner of "ada" changes from the
    // other account to this one.
    offer().cancel();
    EXPECT_TRUE(comesTrue([&] { return own.ownerOf("ada") == own.id(); }));
    EXPECT_EQ(restarts, 0);
}

TEST_F(SocialLoginTest, aFailedLookUpSignsInWithoutALink) {
    ScriptedServer broken({{500, "{}"}});
    // The account was created on the real server by the fixture. From here on the device's
    // requests reach the broken one, which repeats its status 500 for each of them.
    own.get<RequestHandler>().InitializeServer("http://127.0.0.1", broken.serverPort());
    login.Login();
    ASSERT_TRUE(comesTrue([&] { return login.IsLoggedIn(); }));
    // This request also serves as a marker. Once its failure is back, a link request sent before
    // it would have had its chance to be recorded, so the next check can tell that only look-ups
    // were made.
    EXPECT_THROW(own.ownerOf("a later request"), RequestError);
    EXPECT_THAT(broken.requests, testing::Each(testing::StartsWith("POST /user/getSocial")));
}

TEST_F(SocialLoginTest, aCancelledSignInChangesNothing) {
    network.signedIn = false;
    QString told;
    // The subscription is kept in a variable, since the handler has to be connected while Login
    // runs.
    const Subscription errors = login.OnLoginError.subscribe([&](const LoginError& error) { told = error.KindName(); });
    login.Login();
    // No frame runs between Login and this check, so the error must be raised inside the call, and
    // the busy state must have ended there too.
    EXPECT_EQ(told, "USER_CANCELD_LOGIN");
    EXPECT_FALSE(login.IsLoggedIn() || login.IsBusy() || login.UsesSilentLogin());
}

// Creating the account works on such a server, as the device is built outside the expectation.
// Only the look-up may throw.
TEST(SocialBackendTest, aServerForPlayersGivesNoAccountForASocialId) {
    const TemporaryFolder folder;
    const GameServer server({.folder = folder.path("server")});
    SocialDevice device(server.port());
    EXPECT_THROW(device.ownerOf("ada"), RequestError);
}

}
}
