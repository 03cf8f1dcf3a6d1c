/*
 * Makes the popup services one at a time in a test town and looks for the popup they open. They
 * are made inside the tests, so that each test can choose the state they start from.
 */
#include "online/accountscreen/AccountNotices.h"

#include "app/testing/TestTownView.h"
#include "online/account/BackendUser.h"
#include "online/alias/PlayerAliasViewModel.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/scenes/LoadingSceneData.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct AccountNoticesTest : testing::Test, TestTownView {
    AccountNoticesTest() {
        services.single<AccountNotices>();
        services.single<BackendUser>();
        open();
    }
    // Lets 1.5 seconds pass first, which covers the one-second wait of the alias check. As shown()
    // calls this twice when a popup is open, 3 seconds pass there.
    AccountPopup* popup() {
        run(1.5);
        return findBelow<AccountPopup>(&stage.root());
    }
    QString shown() { return popup() ? popup()->property("identifier").toString() : QString(); }
};

TEST_F(AccountNoticesTest, anotherDeviceIsToldOnceAfterTheSceneChange) {
    saves.HasUnhandledDeviceMismatchMessages = true;
    get<LoadingSceneData>().ChangingScene = true;
    const auto service = services.make<DeviceMismatchService>();
    EXPECT_EQ(shown(), "");
    get<LoadingSceneData>().ChangingScene = false;
    EXPECT_EQ(shown(), "DeviceMismatchPopup");
    EXPECT_FALSE(saves.HasUnhandledDeviceMismatchMessages);
}

TEST_F(AccountNoticesTest, aFailedSaveIsOfferedAgainUntilItArrives) {
    const auto service = services.make<RemoteSaveFailedService>();
    backend.failure = RequestError("away");
    get<DataSaveHandler>().Save();
    ASSERT_EQ(shown(), "SaveFailedPopup");
    popup()->ok();
    ASSERT_EQ(shown(), "SaveFailedPopup");

    backend.failure.reset();
    // Emptied so that the entry found below can only come from the retry.
    backend.games.clear();
    popup()->ok();
    EXPECT_TRUE(backend.games.contains("LocalData"));
    EXPECT_EQ(shown(), "");
}

TEST_F(AccountNoticesTest, onlyTheRetiredAliasIsToldOf) {
    // The case without a popup comes first, since nothing closes the popup of the second.
    for (const AliasType type : {AliasType::Wheel, AliasType::GooglePlus}) {
        get<PlayerAliasViewModel>().SetAliasType(type);
        const auto checker = services.make<DeprecatedFeatureChecker>();
        EXPECT_EQ(shown(), type == AliasType::Wheel ? "" : "GoogleSignInDeprecatedPopup");
    }
}

}
}
