#include "core/conditions/ConditionSet.h"
#include "core/conditions/UnlockConditionsTemplateRepository.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;

/// The object that the conditions of this test observe.
struct Town {
    int level = 0;
    Event<> levelChanged;
    void setLevel(int value) {
        level = value;
        levelChanged();
    }
};

struct LevelReached : Condition {
    explicit LevelReached(Town& town) : town(town) {}
    void Activate() override {
        ++activations;
        const auto check = [this] { SetConditionFulfilled(town.level >= level); };
        watch(town.levelChanged.subscribe(check));
        check();
    }

    int level = 0;
    DESCRIBE(level)
    Town& town;
    int activations = 0;
};

struct LevelChanged : Condition {
    explicit LevelChanged(Town& town) : town(town) {}
    void Activate() override {
        watch(town.levelChanged.subscribe([this] { pulse(); }));
    }
    Town& town;
};

struct ConditionTest : testing::Test, Listener {
    ConditionTest() {
        services.instance(town);
        services.instance(conditions);
    }
    void hear() { heard.push_back(listenedTo->ConditionFulfilled()); }
    void listenTo(const char* name) {
        listenedTo = &conditions.at(name);
        listenedTo->subscribe(this, &ConditionTest::hear);
    }
    LevelReached& level(const char* name) { return dynamic_cast<LevelReached&>(conditions.at(name)); }

    Town town;
    Container services;
    ConditionTemplates templates{Json::parse(R"({
        "two": {"Kind": "LevelReached", "level": 2}, "three": {"Kind": "LevelReached", "level": 3},
        "changed": {"Kind": "LevelChanged"},
        "both": {"Kind": "ConditionSet", "Set": ["three", "two"]},
        "either": {"Kind": "OrConditionSet", "Set": ["three", "two"]},
        "all of none": {"Kind": "ConditionSet"}, "one of none": {"Kind": "OrConditionSet", "Set": []},
        "never": {"Kind": "UnsolvableCondition"},
        "unknown": {"Kind": "Wish"}, "misspelt": {"Kind": "LevelReached", "level": "high"}
    })"),
                                 {{UnlockConditionType::SideMenu, "two"}, {UnlockConditionType::BuildMaterial, {}}}};
    ConditionKinds kinds =
        ConditionKinds().add<LevelReached, LevelChanged, ConditionSet, OrConditionSet, UnsolvableCondition>();
    ConditionsData conditions{templates, kinds, services};
    UnlockConditionsTemplateRepository gates{templates, conditions};

    Condition* listenedTo = nullptr;
    std::vector<bool> heard;
};

TEST_F(ConditionTest, followsTheGameWhileSomebodyListens) {
    listenTo("two");
    town.setLevel(1);
    town.setLevel(2);
    town.setLevel(3);
    town.setLevel(0);
    EXPECT_THAT(heard, ElementsAre(true, false));
    EXPECT_EQ(level("two").activations, 1);

    listenedTo->unsubscribe(this, &ConditionTest::hear);
    town.setLevel(2);
    EXPECT_TRUE(town.levelChanged.empty()) << "it still watches the game";
    EXPECT_TRUE(listenedTo->ConditionFulfilled());
    EXPECT_EQ(level("two").activations, 2);
}

TEST_F(ConditionTest, goesOnWatchingOnceItWasRead) {
    EXPECT_FALSE(level("two").ConditionFulfilled());
    town.setLevel(2);
    EXPECT_TRUE(level("two").ConditionFulfilled());
    EXPECT_EQ(level("two").activations, 1);
}

TEST_F(ConditionTest, aPulseIsHeardTwice) {
    listenTo("changed");
    town.setLevel(1);
    EXPECT_THAT(heard, ElementsAre(true, false));
}

TEST_F(ConditionTest, aPulseIsOverAlsoWhenItsOnlyListenerLeavesDuringIt) {
    Condition& changed = conditions.at("changed");
    for (int round = 1; round <= 2; ++round) {
        Subscription listening;
        listening = changed.subscribe([&] {
            heard.push_back(changed.ConditionFulfilled());
            listening.end();
        });
        town.setLevel(round);
        EXPECT_FALSE(changed.ConditionFulfilled());
    }
    EXPECT_THAT(heard, ElementsAre(true, true));
}

TEST_F(ConditionTest, setsCombineTheirMembers) {
    const auto fulfilled = [&] {
        std::string names;
        for (const char* name : {"both", "either", "all of none", "one of none", "never"})
            if (conditions.at(name).ConditionFulfilled()) names += std::string(name) + ", ";
        return names;
    };
    EXPECT_EQ(fulfilled(), "all of none, ");
    town.setLevel(2);
    EXPECT_EQ(fulfilled(), "either, all of none, ");
    listenTo("both");
    town.setLevel(3);
    EXPECT_EQ(fulfilled(), "both, either, all of none, ");
    EXPECT_THAT(heard, ElementsAre(true));
}

TEST_F(ConditionTest, contentThatCannotBeUsedIsNamed) {
    const auto fault = [&](const char* name) -> std::string {
        try {
            conditions.at(name);
        } catch (const std::exception& error) {
            return error.what();
        }
        return "none";
    };
    EXPECT_EQ(fault("unknown"), "unknown: there is no kind of condition called \"Wish\".");
    EXPECT_EQ(fault("misspelt"), "misspelt.level: a whole number is expected, but there is a text.");
    EXPECT_EQ(fault("absent"), "There is no condition \"absent\"");
}

TEST_F(ConditionTest, aGateOpensOnce) {
    int opened = 0;
    const auto waiting = gates.whenOpen(UnlockConditionType::SideMenu, [&] { ++opened; });
    {
        const auto given_up = gates.whenOpen(UnlockConditionType::SideMenu, [&] { opened += 100; });
    }
    EXPECT_EQ(opened, 0);
    town.setLevel(2);
    town.setLevel(0);
    town.setLevel(2);
    EXPECT_EQ(opened, 1);
    const auto open = gates.whenOpen(UnlockConditionType::BuildMaterial, [&] { ++opened; });
    EXPECT_EQ(opened, 2);
    try {
        gates.isOpen(UnlockConditionType::Unset);
        FAIL();
    } catch (const std::out_of_range& error) {
        EXPECT_STREQ(error.what(), "There is no condition for unlockConditionType Unset");
    }
}

}
}
