/*
 * Pins what the built-in configuration holds, mostly by exact value or length, and the number that
 * UserID makes of one text.
 */
#include "core/configuration/TallowbyConfig.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(TallowbyConfigTest, shipsWithEverythingThatServicesAskFor) {
    const auto maker = TallowbyConfig::read();
    EXPECT_EQ(maker.gameId, 128);
    EXPECT_EQ(maker.apiKey.size(), 64);
    EXPECT_EQ(maker.MarketUrl(), "market://details?id=com.tallowby.fernhallow");
    // Only the end is checked: "DE" must arrive as "de", followed by the game id 128.
    EXPECT_TRUE(maker.FeedBackUrl("DE").endsWith("/de/app_feedback/128")) << maker.FeedBackUrl("DE").toStdString();
    EXPECT_EQ(maker.newsSigningWord.size(), 14);
}

TEST(TallowbyConfigTest, namesADeviceByANumber) { EXPECT_EQ(TallowbyConfig::UserID("abc"), 1739587184); }

}
}
