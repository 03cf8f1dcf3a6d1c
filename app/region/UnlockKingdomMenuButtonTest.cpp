#include "app/region/UnlockKingdomMenuButton.h"
#include "app/testing/TestTownView.h"
#include "core/messages/MessageKeys.h"
#include "progression/conditions/ConditionInstaller.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

using Padlock = UnlockKingdomMenuButton::Padlock;

/// The map is unlocked by level 12 of the first town, and a player with a second town has already been there.
struct UnlockKingdomMenuButtonTest : testing::Test, TestTownView {
    UnlockKingdomMenuButtonTest() {
        gates.conditions = Json::parse(R"({
            "grown": {"Kind": "TownLevelReachedCondition", "_townLocationID": "Town1", "_levelToReach": 12},
            "second": {"Kind": "TownLevelReachedCondition", "_townLocationID": "Town2", "_levelToReach": 0}})");
        gates.unlockConditions.set(UnlockConditionType::KingdomMenuButton, "grown");
        open();
    }

    UnlockKingdomMenuButton& button() {
        auto& button = add<UnlockKingdomMenuButton>("UnlockKingdomMenuButton { unlockOnStartCondition: 'second' }");
        QObject::connect(&button, &UnlockKingdomMenuButton::unlocked, [this] { ++opened; });
        run(0.1);
        return button;
    }
    void grow(const char* id, int level) {
        town(id).Level = level;
        messages.Broadcast(TownEvents::TownLevelChanged, town(id));
    }
    static Padlock padlockOf(UnlockKingdomMenuButton& button) { return button.property("padlock").value<Padlock>(); }

    int opened = 0;
};

TEST_F(UnlockKingdomMenuButtonTest, aTapTakesThePadlockOffOnceTheTownIsLargeEnough) {
    auto& lock = button();
    EXPECT_EQ(padlockOf(lock), Padlock::Closed);
    lock.tap();
    run(0.1);
    EXPECT_TRUE(findBelow<PopupViewModel>(&stage.root())) << "says why";

    grow("Town1", 12);
    ASSERT_EQ(padlockOf(lock), Padlock::Open);
    lock.tap();
    lock.tap();
    run(0.7);
    EXPECT_EQ(opened, 0);
    run(0.1);
    EXPECT_EQ(opened, 1);
    EXPECT_EQ(padlockOf(lock), Padlock::Gone);
}

TEST_F(UnlockKingdomMenuButtonTest, whoWasOnTheMapFindsNoPadlock) {
    grow("Town1", 12);
    EXPECT_EQ(padlockOf(button()), Padlock::Open);
    grow("Town2", 0);
    EXPECT_EQ(padlockOf(button()), Padlock::Gone);
}

}
}
