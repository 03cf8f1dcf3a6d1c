/*
 * Plays the looks of the boss towns on a stage: the time, the popups for rewards and more time,
 * the notifications and the clouds of the reset. The tests change the town or its record through
 * the fixture, let time pass with run() or frame(), and read the properties, popups and figures
 * that result. A requested popup takes a moment to appear, so opened() waits before it searches
 * the stage.
 */
#include "app/testing/TestBossTown.h"
#include "engine/scene/SceneTree.h"
#include "engine/testing/FiguresInSight.h"
#include "engine/testing/StagePictures.h"
#include "events/bosstowns/AddBossTownTimePopup.h"
#include "events/bosstowns/BossTownReseter.h"
#include "events/bosstowns/BossTownRewardsPopup.h"
#include "events/bosstowns/BossTownViewModel.h"
#include "production/currencies/DiamondCostsButton.h"
#include "rewards/displays/RewardParticleAnimationPlayer.h"
#include "rewards/offline/AddOfflineTimeRessources.h"
#include "rewards/offline/OfflineTimeService.h"
#include "ui/notifications/GameNotification.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;

struct BossTownViewsTest : testing::Test, TestBossTown {
    BossTownViewModel& view = add<BossTownViewModel>("BossTownViewModel {}");

    QString shown(const char* property) { return view.property(property).toString(); }

    // Call it only after a popup of type T was requested, for the result of the search is
    // dereferenced at once.
    template<class T>
    T& opened() {
        run(0.5);
        return *findBelow<T>(&stage.root());
    }

    /// The entries as "level", those that can be claimed with "!", the claimed ones with "*".
    std::vector<std::string> entries(const BossTownRewardsPopup& popup) {
        std::vector<std::string> lines;
        for (const QVariant& each : popup.property("entries").toList()) {
            const QVariantMap entry = each.toMap();
            lines.push_back((entry["region"].toBool() ? "region " : "") + std::to_string(entry["level"].toInt()) +
                            (entry["claimable"].toBool() ? "!"
                             : entry["claimed"].toBool() ? "*"
                                                         : ""));
        }
        return lines;
    }
};

// Without a run the duration stands still at 3 days. After 60 seconds of a run 2 days, 23 hours
// and 59 minutes are left, and another day and a half leaves about half of the 3 days.
TEST_F(BossTownViewsTest, theTimeRunsOnlyInARun) {
    run(2);
    EXPECT_EQ(shown("time"), "03:00:00:00");
    farm().OutputLevel = 1;
    run(60);
    EXPECT_EQ(shown("time"), "02:23:59:00");
    frame(1.5 * 86400);
    run(0.2);
    EXPECT_NEAR(view.property("timeLeft").toDouble(), 0.5, 0.01);
}

// No run is started here, so the label's running is true for Town2 merely because it is a boss
// town.
TEST_F(BossTownViewsTest, theMapShowsTheTimeOfBossTownsOnly) {
    for (const auto& [town, isShown] : {std::pair("Town1", false), std::pair("Town2", true)}) {
        const QByteArray look = QByteArray("BossTownRunLabel { locationID: '") + town + "' }";
        const QObject& label = *add<BossTownViewModel>(look).object();
        run(0.1);
        EXPECT_EQ(label.property("running").toBool(), isShown);
    }
}

TEST_F(BossTownViewsTest, rewardsAreListedByLevelAndClaimedOnce) {
    lair().Level = 12;
    view.openRewards();
    auto& popup = opened<BossTownRewardsPopup>();
    EXPECT_THAT(entries(popup), ElementsAre("5!", "region 8!", "10!", "12!"));

    const double before = diamonds();
    popup.claim(0);
    popup.claim(0);
    EXPECT_EQ(diamonds(), before + 20);
    popup.claim(1);
    EXPECT_TRUE(record().NextSettingUnlocked);
    // The repeating reward of level 12 brings one diamond, and its step of 2 adds a row for level
    // 14.
    popup.claim(3);
    EXPECT_THAT(entries(popup), ElementsAre("5*", "region 8*", "10!", "12*", "14"));
    popup.claim(4);
    EXPECT_EQ(diamonds(), before + 21) << "the town has not reached that level";

    // The popup stays open over the reset and loses the marks of the claims. The region keeps its
    // mark, for NextSettingUnlocked outlives the run, and the repeating reward starts at 12 again.
    service().ResetBossTown(lair());
    EXPECT_THAT(entries(popup), ElementsAre("5", "region 8*", "10", "12"));
}

TEST_F(BossTownViewsTest, moreTimeIsPaidWithDiamonds) {
    kingdom.Data().HardCurrencyStock = 200;
    farm().OutputLevel = 1;
    frame(86400);
    view.openExtraTime();
    opened<AddBossTownTimePopup>();
    auto& button = *findBelow<DiamondCostsButton>(&stage.root());
    button.buy();
    EXPECT_EQ(diamonds(), 50);
    EXPECT_NEAR(secondsLeft(), 3 * 86400, 2);
    EXPECT_NEAR(view.property("timeLeft").toDouble(), 0.75, 0.01) << "three of four days";
}

TEST_F(BossTownViewsTest, moreTimeForARunIsOfferedAsLongAsTheRunGoesOn) {
    farm().OutputLevel = 1;
    view.openExtraTime();
    opened<AddBossTownTimePopup>();
    // The offer was made for the present run, so it goes away with it. With no run active, the
    // same popup is about the next one and opens again.
    service().ResetBossTown(lair());
    run(1.5);
    EXPECT_FALSE(findBelow<AddBossTownTimePopup>(&stage.root()));
    view.openExtraTime();
    EXPECT_TRUE(findBelow<AddBossTownTimePopup>(&stage.root())) << "for the next run";
}

TEST_F(BossTownViewsTest, theTownTellsOfItsRunAndOfRewardsThatWait) {
    add<QQuickItem>(R"(
        x: parent ? parent.width : 0
        y: 100
        NotificationContainerViewModel {
            notificationTypesAllowed: [NotificationType.BossTownReward, NotificationType.BossTown]
        })");
    const auto panels = [this] {
        run(1);
        int count = 0;
        forEachBelow(stage.root(), [&](QObject& each) { count += dynamic_cast<GameNotification*>(&each) != nullptr; });
        return count;
    };
    EXPECT_EQ(panels(), 1);
    lair().Level = 5;
    EXPECT_EQ(panels(), 2);
    // Three rewards wait now, those of levels 5 and 10 and the region of level 8, but they share
    // one panel beside the one for the time.
    lair().Level = 10;
    EXPECT_EQ(panels(), 2);
    EXPECT_EQ(picturesOf(stage, "bosstown-notifications"), "");
    EXPECT_THAT(figuresInSight(stage.root()), testing::HasSubstr("03:00:00:00 3 [gift] 3 [hourglass]"));
    service().ClaimBossTownReward(record(), 5);
    service().ClaimBossTownReward(record(), 10);
    EXPECT_EQ(panels(), 2) << "the next region waits too";
    service().UnlockNextSetting(record());
    EXPECT_EQ(panels(), 1);
}

TEST_F(BossTownViewsTest, theCloudsTellWhatTheResetBringsAbout) {
    lair().TownBuildData->Built = true;
    farm().OutputLevel = 1;
    lair().Level = 12;
    frame(4 * 86400);
    const QObject& curtain = *add<BossTownReseter>("anchors.fill: parent; BossTownResetCurtain {}").object();
    run(3);
    EXPECT_EQ(lair().Level, 0);
    // The town is back at level 0 by now, so the curtain must hold a loss that was worked out
    // before the reset. The region opens because level 12 was above the 8 that it needs.
    EXPECT_GT(curtain.property("neighboursLoss").toInt(), 30);
    EXPECT_TRUE(curtain.property("opensRegion").toBool());
}

TEST_F(BossTownViewsTest, popupsFitEveryWindow) {
    lair().TownBuildData->Built = true;
    kingdom.Data().HardCurrencyStock = 200;
    farm().OutputLevel = 1;
    lair().Level = 12;
    // One reward is claimed in advance so that the picture holds a claimed row as well as open
    // ones.
    service().ClaimBossTownReward(record(), 5);
    view.openRewards();
    opened<BossTownRewardsPopup>();
    run(1);
    EXPECT_EQ(picturesOf(stage, "bosstown-rewards"), "");
    EXPECT_THAT(figuresInSight(stage.root()),
                testing::HasSubstr("5 [diamond] 20 [check] 8 [map] 10 [material] 3 12 [diamond]"));
    view.openExtraTime();
    opened<AddBossTownTimePopup>();
    EXPECT_EQ(picturesOf(stage, "bosstown-time"), "");
    EXPECT_THAT(figuresInSight(stage.root()), testing::HasSubstr("+24 hours [diamond] 150"));
}

TEST(BossTownRewardRowTest, namesEveryPartOfItsReward) {
    OrderedMap<int, RewardConfig> rewards;
    rewards[5].rewards = {{RewardType::Diamonds, 20}, {RewardType::ProducerCardFragment, 2}};
    rewards[10] = {{{RewardType::BuildingMaterial, 3}},
                   {PaymentPackage::Unset, PaymentPackage::PremiumSmall},
                   {"profil-kreis-21", "profil-kreis-22"}};
    TestBossTown game({}, 0, rewards);
    game.lair().Level = 6;
    game.add<BossTownViewModel>("BossTownViewModel {}").openRewards();
    game.run(1.5);
    // The region of level 8 comes between the two rewards, so the row of level 10 has index 2. It
    // is listed although the town is only at level 6.
    const QVariantList rows = findBelow<BossTownRewardsPopup>(&game.stage.root())->property("entries").toList();
    std::vector<std::string> names;
    for (const QVariant& part : rows.at(2).toMap()["rewards"].toList())
        names.push_back(part.value<RewardDisplay>().nameKey.toStdString());
    EXPECT_THAT(names,
                ElementsAre("reward.buildingMaterial.names", "shop.package.PremiumSmall", "reward.portrait.name"));
    EXPECT_EQ(picturesOf(game.stage, "bosstown-mixed-rewards"), "");

    // The list is passed through QML, as in the game when a row is claimed.
    auto& player = game.add<RewardParticleAnimationPlayer>(
        "RewardParticleAnimationPlayer { property var rows; onRowsChanged: playParticleEffects(rows[2].rewards) }");
    QStringList flown;
    // The connection has to be made before rows is set, because that change starts the effects. Of
    // the three parts of the row only the building material flies.
    QObject::connect(&player, &RewardParticleAnimationPlayer::leaves,
                     [&](const QVariant& part) { flown << part.value<RewardDisplay>().icon; });
    player.setProperty("rows", rows);
    game.run(1);
    EXPECT_EQ(flown, QStringList{"material"});
}

TEST_F(BossTownViewsTest, timeBoughtInTheSecondOfTheResetSavesTheRun) {
    const QObject& curtain = *add<BossTownReseter>("BossTownResetCurtain {}").object();
    farm().OutputLevel = 1;
    // The end lies far in the past on purpose: 100 seconds added to it would still be in the past,
    // so the run survives only if they count from now. After 2 more seconds 98 are left.
    record().TimeOfReset = time.Now().addSeconds(-500'000);
    run(0.5);
    EXPECT_TRUE(curtain.property("closed").toBool());
    service().AddBossTownTime(record(), 100);
    run(2);
    EXPECT_FALSE(curtain.property("closed").toBool()) << "the clouds tell of a reset";
    EXPECT_EQ(farm().OutputLevel, 1);
    EXPECT_NEAR(secondsLeft(), 98, 0.1);
}

TEST_F(BossTownViewsTest, noEarningsAreOfferedForARunThatIsOver) {
    farm().OutputLevel = 1;
    // No time is left from here on, but nothing in this test resets the town, so the run is over
    // while its upgrades are still there.
    record().TimeOfReset = time.Now();
    get<OfflineTimeService>().AddOfflineTime(lair(), 1000, 0, 3600);
    add<AddOfflineTimeRessources>("AddOfflineTimeRessources {}");
    run(0.5);
    EXPECT_FALSE(findBelow<PopupViewModel>(&stage.root()));
}

TEST_F(BossTownViewsTest, theRepeatingRewardAndALevelRewardDoNotBlockEachOther) {
    auto& boss =
        const_cast<BossTownConfig&>(configService.Config().bossTownConfigs.bossTowns.at(record().BossTownType));
    boss.rewards[12].rewards[RewardType::Diamonds] = 100;
    boss.rewards[13].rewards[RewardType::Diamonds] = 1000;
    // RepeatingRewardStep turns 0 into 1, so there is a repeating reward on level 12 and another
    // on 13.
    boss.continiousRewardLevelStep = 0;
    lair().Level = 13;
    const double before = diamonds();
    service().ClaimBossTownReward(record(), 12);
    auto& popup = static_cast<BossTownRewardsPopup&>(get<PopupCreationService>().CreateBossTownRewardsPopup(record()));
    // The rows: 5, 8, 10, 12, repeating 12, 13, repeating 13.
    for (const int row : {4, 6, 5, 4, 6, 5})
        popup.claim(row);
    // Rows 4 and 6 bring one diamond each and row 5 brings 1000, while the second round finds them
    // claimed. With the 100 of the direct claim for level 12 that makes 1102.
    EXPECT_EQ(diamonds() - before, 1102);
}

}
}
