#include "progression/achievements/Achievements.h"
#include "app/testing/TestTownView.h"
#include "core/messages/MessageKeys.h"
#include "progression/achievements/AchievementPanel.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct AchievementsTest : testing::Test, TestTownView {
    AchievementsTest() {
        auto& goals = config.achievements.achievements;
        goals.clear();
        for (const auto& [key, goal] : {std::pair("buildTowns_1", 10.),
                                        {"buildTowns_2", 50.},
                                        {"buildTowns_3", 100.},
                                        {"tapsOnTapButton_1", 3.},
                                        {"earnMoney_1", 1e6},
                                        {"workersSet_1", 100.},
                                        {"levelOfTown_1", 5.}})
            goals.set(key, {.max = goal, .reward = goal * 2});
    }
    Achievements& all() { return get<Achievements>(); }
    QStringList levelsOf(const QString& id) {
        QStringList levels;
        while (Achievement* next = all().LoadNext(id)) {
            levels << QString::number(next->Current()) + (next->Completed() ? " done" : "");
            if (!next->Claim()) break;
        }
        return levels;
    }
    double diamonds() { return kingdom.Data().HardCurrencyStock; }
};

TEST_F(AchievementsTest, levelsProgressSideBySideAndNeverBack) {
    open();
    all().Report("buildTowns", 60);
    all().Report("buildTowns", 20);
    EXPECT_EQ(all().ProgressOf("buildTowns"), 10);
    EXPECT_EQ(all().AmountCompleted(), 2);
    EXPECT_EQ(levelsOf("buildTowns"), QStringList({"10 done", "50 done", "60"}));
    EXPECT_EQ(all().ProgressOf("nothing"), -1);
    EXPECT_FALSE(all().LoadLast("nothing"));
}

TEST_F(AchievementsTest, incrementsEndAtTheGoal) {
    open();
    all().Increment("tapsOnTapButton", 2);
    all().Increment("tapsOnTapButton", 2);
    EXPECT_EQ(levelsOf("tapsOnTapButton"), QStringList("3 done"));
}

TEST_F(AchievementsTest, everyRewardIsPaidOnceAlsoAfterARestart) {
    open();
    Achievement& first = *all().LoadNext("buildTowns");
    all().Claim(first);
    EXPECT_EQ(diamonds(), 0) << "the goal was not reached yet";
    all().Report("buildTowns", 10);
    EXPECT_TRUE(all().HasClaimableAchievements());
    all().Claim(first);
    all().Claim(first);
    EXPECT_EQ(diamonds(), 20);
    EXPECT_FALSE(all().HasClaimableAchievements());

    TestWorld next(save());
    next.config = config;
    next.begin();
    EXPECT_EQ(next.get<Achievements>().LoadNext("buildTowns")->Level(), 2);
    EXPECT_EQ(next.get<Achievements>().AmountCompleted(), 1);
}

TEST_F(AchievementsTest, measureWhatThePlayerDoes) {
    producerConfig(ProducerType::Farm).workerCost = "x+1";
    open();
    frame(0.01);
    EXPECT_EQ(all().ProgressOf("buildTowns"), 1);
    town("Town2").TownBuildData->ReadyToFinishBuild = true;
    get<RegionTownsService>().FinishBuildingTown(town("Town2"));
    EXPECT_EQ(all().ProgressOf("buildTowns"), 2);
    get<SoftCurrencyService>().AddCurrency(town(), SoftCurrency::Money, 250);
    EXPECT_GE(all().ProgressOf("earnMoney"), 250);
    town().SetCurrency(SoftCurrency::Worker, 50);
    ASSERT_TRUE(get<ProducerUpgradeService>().UpgradeWorkerLevelOfProducer(producer(ProducerType::Farm)));
    EXPECT_EQ(all().ProgressOf("workersSet"), 50 - town().GetCurrency(SoftCurrency::Worker));
    kingdom.Data().TapButtonTapped = 2;
    messages.Broadcast(ProducerEvents::ProducerTapped, producer(ProducerType::Farm));
    EXPECT_EQ(all().ProgressOf("tapsOnTapButton"), 2);
    get<SoftCurrencyService>().AddCurrency(town(), SoftCurrency::Glory, 1e6);
    EXPECT_EQ(all().ProgressOf("levelOfTown"), 5);
}

TEST_F(AchievementsTest, aPanelGoesOnToTheNextLevelUntilAllAreClaimed) {
    open();
    all().Report("buildTowns", 60);
    auto& panel = add<AchievementPanel>("AchievementPanel { iD: 'buildTowns' }");
    const auto shows = [&] {
        return QStringLiteral("level %1, %2 stars, %3 of %4")
            .arg(panel.property("level").toInt())
            .arg(panel.property("stars").toInt())
            .arg(panel.property("current").toString(), panel.property("goal").toString());
    };
    EXPECT_EQ(shows(), "level 1, 1 stars, 10 of 10");
    panel.claim();
    panel.claim();
    EXPECT_EQ(shows(), "level 3, 2 stars, 60 of 100");
    panel.claim();
    EXPECT_EQ(diamonds(), 120);
    all().Report("buildTowns", 100);
    EXPECT_EQ(shows(), "level 3, 3 stars, 100 of 100");
    panel.claim();
    EXPECT_TRUE(panel.property("claimed").toBool());
    EXPECT_EQ(diamonds(), 320);
}

}
}
