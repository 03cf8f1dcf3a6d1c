/*
 * Checks when the updater sends the profile and what the request holds, against a server that
 * records its requests. The tests change the kingdom or the alias, then let game time pass or
 * close a screen. The requests cross a real socket, so their number is polled for before their
 * content is compared.
 */
#include "online/social/SocialProfileBackendUpdater.h"

#include "app/testing/TestTownView.h"
#include "engine/testing/ComesTrue.h"
#include "online/alias/PlayerAliasViewModel.h"
#include "online/social/SocialBackend.h"
#include "online/social/SocialConnectsService.h"
#include "online/testing/ScriptedServer.h"
#include "online/testing/TestDevice.h"
#include "ui/views/ViewService.h"
#include "ui/views/ViewStack.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

// The device gets a ready token and no account of its own, so the server's record holds uploads
// only. The updater is declared last because it is built from the members above it.
struct SocialProfileBackendUpdaterTest : testing::Test, TestTownView {
    SocialProfileBackendUpdaterTest() {
        open();
        device.get<JWTUtil>().SaveUserToken("token");
        updater.Initialize();
    }

    // Waits for at least this many requests, then demands exactly this many, so a surplus request
    // that has arrived fails the test too.
    bool waitForUploads(std::size_t count) {
        comesTrue([&] { return server.requests.size() >= count; });
        return server.requests.size() == count;
    }

    ScriptedServer server{{{200, R"({"success":true})"}}};
    TestDevice device{server.serverPort()};
    SocialBackend links{device.get<RequestHandler>()};
    SocialConnectsService connects{links, device.get<Preferences>()};
    SocialProfileBackendUpdater updater{get<PlayerAliasViewModel>(), get<DataSaveHandler>(), connects, kingdom,
                                        get<ViewService>(),          frames.routines()};
};

// Level 11 is still unsent after 175 seconds when 12 replaces it. At 185 seconds the first period
// has ended with one request for level 12, and at 365 seconds the second has ended with one for
// level 13.
TEST_F(SocialProfileBackendUpdaterTest, changesAreSentTogetherEveryThreeMinutes) {
    kingdom.Data().Level = 11;
    run(175, 5);
    kingdom.Data().Level = 12;
    run(10, 5);
    ASSERT_TRUE(waitForUploads(1));
    kingdom.Data().Level = 13;
    run(180, 5);
    ASSERT_TRUE(waitForUploads(2));
    EXPECT_THAT(server.requests, ElementsAre(HasSubstr(R"("level":12,)"), HasSubstr(R"("level":13,)")));
}

TEST_F(SocialProfileBackendUpdaterTest, aNewAliasIsSentWhenTheAccountScreenCloses) {
    // The stack is added after Initialize, so this also covers a stack that is registered late.
    auto& screens = add<ViewStack>("ViewStack { type: ViewStackType.ScreenStack }");
    auto& alias = get<PlayerAliasViewModel>();
    // Without a type the updater would send no name, and the check for "a;c" could not hold.
    alias.SetAliasType(AliasType::Wheel);
    alias.SetNamePrefixId("a");
    alias.SetImageName("first");
    // Closing the settings screen must send nothing, or a request with "a;b" would be recorded.
    // The two account screens are expected to give one upload each, though the second sets "c"
    // again.
    for (const ViewKind screen : {ViewKind::SettingsScreen, ViewKind::AccountScreen, ViewKind::AccountScreen}) {
        screens.Next(screen);
        alias.SetNamePostfixId(screen == ViewKind::SettingsScreen ? "b" : "c");
        screens.Back();
    }
    ASSERT_TRUE(waitForUploads(2));
    EXPECT_THAT(server.requests, testing::Each(HasSubstr(R"("name":"a;c")")));

    // A new image alone is enough for an upload.
    screens.Next(ViewKind::AccountScreen);
    alias.SetImageName("second");
    screens.Back();
    ASSERT_TRUE(waitForUploads(3));
    EXPECT_THAT(server.requests.back(), HasSubstr("second"));
}

}
}
