#include "progression/achievements/OnlineAchievements.h"

#include "app/testing/TestWorld.h"
#include "core/messages/MessageKeys.h"
#include "online/account/SocialUser.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

struct AchievementPlatform : GameServices {
    bool isSignedIn() const override { return signedIn; }
    void loadAchievements(Delegate<const QList<PlatformAchievement>&> answer) override { list = answer; }
    void loadAchievementDescriptions(Delegate<const QList<PlatformAchievementDescription>&> answer) override {
        descriptions = answer;
    }
    void incrementAchievement(const QString& id, int steps, Delegate<bool>) override {
        increments.emplace_back(id, steps);
    }

    bool signedIn = false;
    std::optional<Delegate<const QList<PlatformAchievement>&>> list;
    std::optional<Delegate<const QList<PlatformAchievementDescription>&>> descriptions;
    std::vector<std::pair<QString, int>> increments;
};

struct OnlineAchievementsTest : testing::Test {
    OnlineAchievementsTest() {
        for (const auto& [key, goal] :
             {std::pair("tapsOnTapButton_1", 50.), {"tapsOnTapButton_2", 100.}, {"tapsOnTapButton_3", 1000.}})
            world.config.achievements.achievements.set(key, {.max = goal});
        world.services.instance<GameServices>(platform);
        world.services.instance(user);
        world.begin();
        world.frame(0.1);
    }
    void setSignedIn(bool signedIn) { user.SetSignedIn(platform.signedIn = signedIn); }
    void tapsReach(int taps) {
        world.kingdom.Data().TapButtonTapped = taps;
        world.messages.Broadcast(ProducerEvents::ProducerTapped, world.producer(ProducerType::Farm));
    }
    QString level(int number) { return online().GetOnlineID(QString("tapsOnTapButton_%1").arg(number)); }
    OnlineAchievements& online() { return world.get<OnlineAchievements>(); }

    TemporaryFolder folder;
    Preferences preferences{folder};
    AchievementPlatform platform;
    SocialUser user{platform, preferences};
    TestWorld world;
};

TEST_F(OnlineAchievementsTest, sendsEachPercentOnceAndOnlyWhileSignedIn) {
    tapsReach(55);
    setSignedIn(true);
    // The first level is completed whatever its percentage says, and the platform does not know the third.
    (*platform.list)({{level(1), 10, true}, {level(2), 40, false}});
    (*platform.descriptions)({{level(1), "Taps"}});
    tapsReach(55);
    tapsReach(57);
    setSignedIn(false);
    tapsReach(90);
    EXPECT_THAT(platform.increments, testing::ElementsAre(std::pair(level(2), 15), std::pair(level(2), 2)));
}

TEST_F(OnlineAchievementsTest, descriptionsAloneDoNotFinishTheLoading) {
    setSignedIn(true);
    (*platform.descriptions)({{level(1), "Taps"}});
    EXPECT_FALSE(online().Initialized());
    (*platform.list)({{level(1), 0, false}});
    EXPECT_TRUE(online().Initialized());
}

TEST_F(OnlineAchievementsTest, everyShippedGoalHasAnIdOfItsOwn) {
    world.useShippedContent();
    QSet<QString> ids;
    for (const auto& [key, goal] : world.config.achievements.achievements)
        ids << online().GetOnlineID(key);
    EXPECT_EQ(ids.size(), qsizetype(world.config.achievements.achievements.size()));
    EXPECT_FALSE(ids.contains(""));
}

}
}
