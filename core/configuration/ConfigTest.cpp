/*
 * Reads configuration documents into `Config` and checks what comes out. The first test covers the
 * defaults behind an empty document, the second a document that names a few entries, the third a
 * round trip of the shipped file through `fromJson` and `toJson`. Together they pin one rule: a
 * member left out keeps its default, while a map that is given replaces the default map.
 */
#include "core/configuration/Config.h"
#include "engine/data/EnumNames.h"
#include "engine/data/GeneralForm.h"
#include "engine/storage/Folder.h"

#include <gtest/gtest.h>
#include <nlohmann/json.hpp>

namespace Quillmere {
namespace {

TEST(ConfigTest, isCompleteWithoutAnyMember) {
    const auto config = fromJson<Config>("{}");
    ASSERT_EQ(config.kingdom.regions.size(), 1u);
    EXPECT_TRUE(config.kingdom.regions.at(1).towns.empty());
    // Nine achievements with three stages each.
    EXPECT_EQ(config.achievements.achievements.size(), 27u);
    EXPECT_EQ(config.wheelConfig.surnames.last(), "account.wheel.surnames.9");
    EXPECT_FALSE(config.backendConfig.liveConfig);
}

TEST(ConfigTest, replacesMapsWholeAndFillsTheirEntries) {
    const auto config = fromJson<Config>(R"({
        "kingdom": {"regions": {"2": {"towns": {"Plain": {"template": {"buildCost": 3}},
                                                "Small": {"producers": {"Farm": {}}}}}}},
        "tutorialsConfig": {"tutorialRewards": {"Welcome": {"rewards": {"Diamonds": 50}}}},
        "bluePrintsConfig": {"bluePrintConfigs": [{"parts": {"0": {"canDrop": false}}}]}
    })");
    const RegionConfig& region = config.kingdom.regions.at(2);
    // The default map holds region 1, and it is gone because the document lists region 2 alone.
    EXPECT_FALSE(config.kingdom.regions.contains(1));

    const TownConfig& plain = region.towns.at("Plain");
    EXPECT_EQ(plain.building.buildCost, 3);
    EXPECT_EQ(plain.building.buildTime, 60);
    EXPECT_EQ(plain.producers.size(), std::size_t(enumValues<ProducerType>().size() - 1)) << "all but Undefined";
    // The entry names no producers, so Mill has its default cost "x^2*2 + 30": 3^2*2 + 30 = 48.
    EXPECT_EQ(plain.producers.at(ProducerType::Mill).moneyCost.Evaluate(3), 48);
    EXPECT_FALSE(region.towns.at("Small").producers.contains(ProducerType::Mill));

    // The one amount given displaces the default list of zero amounts, while the package list,
    // which is not given, stays.
    const RewardConfig& reward = config.tutorialsConfig.tutorialRewards.at("Welcome");
    EXPECT_EQ(reward.rewards, (OrderedMap<RewardType, double>{{RewardType::Diamonds, 50}}));
    EXPECT_EQ(reward.packageRewards, std::vector{PaymentPackage::Unset});
    EXPECT_EQ(config.bluePrintsConfig.bluePrintConfigs[0].parts.at(0).rarity, 1);
}

/// A member that is misspelt, missing or of another type would be missing from the written document.
TEST(ConfigTest, writesTheShippedDocumentAsItWasRead) {
    const QByteArray shipped = ShippedFolder().read("config.json");
    const QByteArray written = toJson(fromJson<Config>(shipped));
    // The comparison works on parsed values, so spacing and the order of keys do not count; an
    // empty patch means no difference.
    EXPECT_EQ(nlohmann::json::diff(nlohmann::json::parse(shipped), nlohmann::json::parse(written)),
              nlohmann::json::array());
}

}
}
