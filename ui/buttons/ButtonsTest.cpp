/*
 * Runs the button components in small QML scenes, with a clock that is moved by hand. The tests of
 * AnimatedButton count clicks over time, and those of the blockable buttons read the interactable
 * state through an alias on the surrounding item.
 */
#include "engine/scene/Stage.h"
#include "engine/testing/ManualClock.h"
#include "ui/buttons/AnimatedButton.h"
#include "ui/buttons/BlockableButton.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct ButtonsTest : testing::Test, Listener {
    ButtonsTest() {
        container.instance(stage);
        container.instance(blocking);
    }

    // Wraps the content in an Item, so that a test can declare properties beside the component and
    // hide both together.
    QObject& make(const QByteArray& content) {
        auto* look = new QQmlComponent(&stage, &stage);
        look->setData("import QtQuick\n import Fernhallow\n Item { " + content + " }", {});
        return stage.make(look, container, {});
    }
    // The clock moves before the frames run, so that waits in real seconds which are over by then
    // end within this call.
    void pass(double seconds) {
        clock.now += seconds;
        frames.run(seconds);
    }

    // The frames refer to the clock and the stage to the frames, so each must be declared after
    // what it uses.
    ManualClock clock;
    Frames frames{clock};
    BlockableService blocking{{}};
    Container container;
    Stage stage{frames};
    int clicks = 0;
};

// The time scale of 0 shows that the button waits in real seconds. The taps at 0 and 0.3 fall
// within the wait of 0.4, so one click has been counted at 0.5. The tap made then finds nothing
// pending, and is counted by 1.0.
TEST_F(ButtonsTest, severalTapsDuringThePressAreOneClickAlsoWhileTheGameStandsStill) {
    auto& button = *findOn<AnimatedButton>(&make("AnimatedButton { animationSeconds: 0.4 }"));
    button.OnClick.add(*this, [this] { ++clicks; });
    frames.setTimeScale(0);
    button.click(), button.click();
    pass(0.3);
    button.click();
    EXPECT_EQ(clicks, 0);
    pass(0.2);
    EXPECT_EQ(clicks, 1);
    button.click();
    pass(0.5);
    EXPECT_EQ(clicks, 2);
}

// Without the wait, click() passes a negative delay and reports before it returns. A delay of 0
// still starts a routine, so the second click is counted only after a frame.
TEST_F(ButtonsTest, aClickWithoutDelayIsAnnouncedWithinTheCall) {
    auto& button = *findOn<AnimatedButton>(&make("AnimatedButton { waitForAnimation: false }"));
    button.OnClick.add(*this, [this] { ++clicks; });
    button.click();
    EXPECT_EQ(clicks, 1);
    button.FireClickEvent(0);
    EXPECT_EQ(clicks, 1);
    pass(0.02);
    EXPECT_EQ(clicks, 2);
}

// The block is older than the button, which therefore has to ask for it. The unblocking is then
// told to it.
TEST_F(ButtonsTest, aBlockedButtonCannotBeUsedUntilItIsUnblocked) {
    blocking.SetBlockable("TapButton", true);
    QObject& object = make("property alias usable: block.interactable\n"
                           "TownBlockableButton { id: block; blockableID: TownBlockableID.TapButton }");
    EXPECT_FALSE(object.property("usable").toBool());
    blocking.SetBlockable("TapButton", false);
    EXPECT_TRUE(object.property("usable").toBool());
}

// The hidden button still counts as usable after the block, because the first button is the one
// that is told. Showing it runs enabled(), which asks the service.
TEST_F(ButtonsTest, aHiddenButtonKnowsWhenItIsShownThatItWasBlockedMeanwhile) {
    // Only the first control of an id is told of changes.
    make("GlobalBlockableButton { blockableID: GlobalBlockableID.PopupCloseButton }");
    QObject& hidden = make("visible: false; property alias usable: block.interactable\n"
                           "GlobalBlockableButton { id: block; blockableID: GlobalBlockableID.PopupCloseButton }");
    blocking.SetBlockable("PopupCloseButton", true);
    EXPECT_TRUE(hidden.property("usable").toBool());
    hidden.setProperty("visible", true);
    EXPECT_FALSE(hidden.property("usable").toBool());
}

// Hiding and showing makes the button ask again, so the query is covered as well as the call from
// the service.
TEST_F(ButtonsTest, aButtonWithoutAnIdIsNeverBlocked) {
    QObject& object = make("property alias usable: block.interactable; GlobalBlockableButton { id: block }");
    blocking.ToggleBlockOfEverything(true, false);
    EXPECT_TRUE(object.property("usable").toBool());
    object.setProperty("visible", false);
    object.setProperty("visible", true);
    EXPECT_TRUE(object.property("usable").toBool());
}

// The frame after destroy lets the button go before the block is set. The service must then record
// the block without calling the button.
TEST_F(ButtonsTest, aButtonThatIsGoneIsNotTold) {
    QObject& object = make("visible: false; TownBlockableButton { blockableID: TownBlockableID.TapButton }");
    frames.destroy(&object);
    pass(0.02);
    blocking.SetBlockable("TapButton", true);
    EXPECT_TRUE(blocking.IsBlockableIDBlocked("TapButton"));
}

}
}
