/*
 * Checks what ConfigService returns against small documents written inside the tests, so that each
 * expected value can be worked out from the formula next to it. Three of the tests wrap the JSON
 * of a single town into a whole document; the last one passes its own load function to count the
 * calls.
 */
#include "state/ConfigService.h"

#include "core/configuration/Config.h"
#include "engine/data/GeneralForm.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

const TownPlace town(RegionName::GrasRegion, "Home");

// The text opens five braces ahead of the town's own object, which the five closing ones match.
// The lambda keeps the text itself, because loading happens after this function has returned.
ConfigService serviceWith(const char* homeTown) {
    return ConfigService([text = QByteArray(R"({"kingdom": {"regions": {"1": {"towns": {"Home": )") + homeTown +
                                 "}}}}}"] { return fromJson<Config>(text); });
}

TEST(ConfigServiceTest, roundsPricesDownAndNothingElse) {
    const ConfigService config = serviceWith(R"({
        "producers": {"Farm": {"moneyCost": {"expression": "47.9 - 48.4*x"}, "moneyOutput": {"expression": "x + 0.9"}}},
        "template": {"buildCost": 12.8}})");
    const ProducerPlace farm(town, ProducerType::Farm);
    EXPECT_EQ(config.ProducerMoneyCost(farm, 0), 47);
    // The formula gives -0.5 here; merely cutting off the fraction would yield 0.
    EXPECT_EQ(config.ProducerMoneyCost(farm, 1), -1);
    EXPECT_EQ(config.ProducerMoneyOutput(farm, 1), 1.9);
    EXPECT_EQ(config.TownTemplateBuildCost(town), 12);
}

TEST(ConfigServiceTest, addsUpLevelsAboveTheFirstToTheLast) {
    const ConfigService config = serviceWith(R"({"layout": {
        "diamondsRequiredForBonus": {"expression": "x + 0.7"}, "moneyGainedFromBonus": {"expression": "x + 0.25"}}})");
    EXPECT_EQ(config.TownLayoutDiamondsRequired(town, 3, 5), 4 + 5);
    EXPECT_EQ(config.TownLayoutDiamondsRequired(town, 5, 5), 0);
    EXPECT_EQ(config.TownLayoutDiamondsRequired(town, 5.9, 5.2), 0);
    EXPECT_EQ(config.TownLayoutMoneyGainedFromBonus(town, 2.7, 4.9), 3.25 + 4.25);
}

TEST(ConfigServiceTest, failsOnWhatTheDocumentLacksButForRewards) {
    const ConfigService config = serviceWith("{}");
    EXPECT_THROW(config.TownTemplateBuildCost({RegionName::GrasRegion, "Atlantis"}), std::out_of_range);
    EXPECT_THROW(config.BossTownTimer(BossTownType::TropicsSettingBoss), std::out_of_range);
    EXPECT_FALSE(config.BossTownReward(BossTownType::GrasSettingBoss, 3));
    EXPECT_FALSE(config.TutorialsReward("Welcome"));
}

TEST(ConfigServiceTest, loadsUntilItHasADocumentAndKeepsIt) {
    int loads = 0;
    const ConfigService config([&] {
        if (++loads == 1) throw std::runtime_error("There is no file yet.");
        return Config();
    });
    EXPECT_THROW(config.CurrencyDiamondsToWorker(), std::runtime_error);
    // The failed call stored nothing, so this one loads again; 100 and 20 are the defaults of an
    // empty Config.
    EXPECT_EQ(config.CurrencyDiamondsToWorker(), 100);
    EXPECT_EQ(config.CurrencyDiamondsToBuildingMaterial(), 20);
    EXPECT_EQ(loads, 2);
}

}
}
