/*
 * Creates the dialog inside a test game with a trial ad network, and checks its language and the
 * lines it logs.
 */
#include "devtools/adverts/TallowbyVideoAdHandler.h"
#include "app/testing/TestTownView.h"
#include "engine/testing/CapturedLog.h"
#include "rewards/adverts/Ads.h"
#include "rewards/adverts/TrialAdNetwork.h"

#include <gmock/gmock.h>

namespace Quillmere {

namespace {

TEST(TallowbyVideoAdHandlerTest, speaksTheLanguageOfTheDeviceAndOnlyLogs) {
    CapturedLog log;
    TestTownView game;
    game.open();
    game.get<Ads>();
    const auto dialogIn = [&](QLocale::Language language) -> TallowbyVideoAdHandler& {
        // Works on a copy, so each dialog has its own language and the game's device stays as it
        // is.
        Device device = game.device;
        device.language = QLocale(language);
        return create<TallowbyVideoAdHandler>(game.services, "TallowbyVideoAd.qml", nullptr, std::move(device));
    };
    EXPECT_EQ(dialogIn(QLocale::Danish).property("question"), "Vil du se en video og få 1 Coin?");
    // Portuguese has no code of its own and falls back to "EN".
    TallowbyVideoAdHandler& dialog = dialogIn(QLocale::Portuguese);
    EXPECT_EQ(dialog.property("yes"), "Yes");

    dialog.ShowRewardedAd();
    // The first video is still running, so the network is not ready and this call only logs.
    dialog.ShowRewardedAd();
    game.get<TrialAdNetwork>().end(AdNetwork::Result::Skipped);
    EXPECT_THAT(log.lines,
                testing::IsSupersetOf({"info: [TallowbyVideoAdHandler: Ads not ready for placement 'rewardedVideo']",
                                       "info: [TallowbyVideoAdHandler: The ad was skipped before reaching the end.]"}));
}

}

}
