#include "state/saving/SilentSaveHandler.h"

#include "core/configuration/Config.h"
#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "engine/input/Input.h"
#include "state/ConfigService.h"
#include "state/testing/TestKingdom.h"

#include <QKeyEvent>
#include <QQuickItem>
#include <QWindow>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct SilentSaveHandlerTest : testing::Test {
    SilentSaveHandlerTest() {
        game.container.instance(messages);
        game.container.instance(config);
        game.container.instance(input);
        input.follow(window);
        game.kingdom.Data();
        game.container.get<DataSaveHandler>().AllowSave();
        silent = &game.container.get<SilentSaveHandler>();
        game.frames.add(game.container);
        game.pass(0);
    }
    ~SilentSaveHandlerTest() override { game.frames.remove(game.container); }

    /// The number of saves within this time.
    int savesWithin(double seconds) {
        const int former = game.backend.requests;
        for (double passed = 0; passed < seconds; passed += 0.25)
            game.pass(0.25);
        return game.backend.requests - former;
    }

    void press(QEvent::Type type = QEvent::KeyPress) {
        QKeyEvent event(type, Qt::Key_A, {});
        QCoreApplication::sendEvent(&window, &event);
    }

    MessagingService messages;
    ConfigService config{[] { return Config(); }};
    TestKingdom game;
    QQuickItem interface;
    QWindow window;
    Input input{game.frames, interface};
    SilentSaveHandler* silent = nullptr;
};

TEST_F(SilentSaveHandlerTest, SavesEveryNowAndThen) {
    EXPECT_EQ(savesWithin(114.75), 0);
    EXPECT_EQ(savesWithin(0.25), 1);
    EXPECT_EQ(savesWithin(119.75), 0);
    EXPECT_EQ(savesWithin(0.25), 1);
}

TEST_F(SilentSaveHandlerTest, SavesAtOnceWhatThePlayerDoesAndAgainWhatFollowsFromIt) {
    EXPECT_EQ(savesWithin(60), 0);
    press();
    press(QEvent::KeyRelease);
    EXPECT_EQ(savesWithin(2.5), 1) << "the player may change devices";
    EXPECT_GE(savesWithin(10), 1) << "an animation may end with a purchase";
    EXPECT_EQ(savesWithin(60), 0);

    press();
    EXPECT_GE(savesWithin(60), 6) << "a held button may go on buying";
    press(QEvent::KeyRelease);
    EXPECT_GE(savesWithin(10), 1);
    savesWithin(10);
    EXPECT_EQ(savesWithin(60), 0);
}

TEST_F(SilentSaveHandlerTest, SavesSoonAfterARewardButNotAgainAtOnce) {
    silent->PerformSilentSave(true);
    EXPECT_EQ(savesWithin(0.25), 0);
    EXPECT_EQ(savesWithin(0.25), 1);
    EXPECT_EQ(savesWithin(2.5), 0);
    silent->PerformSilentSave(true);
    EXPECT_EQ(savesWithin(1.5), 0);
    EXPECT_EQ(savesWithin(1), 1) << "the second reward would wait for two minutes";
}

TEST_F(SilentSaveHandlerTest, SavesAfterTheStepsOfTheTutorialThatMatter) {
    for (const char* step : {"", "SomethingElse", "BuildMillFinger"}) {
        messages.Broadcast(TutorialEvents::TutorialStepFinished, TutorialData(step));
        EXPECT_EQ(savesWithin(0.5), QString(step) == "BuildMillFinger") << step;
    }
}

TEST_F(SilentSaveHandlerTest, TriesAgainSoonWhenASaveFails) {
    game.backend.failure = RequestError("no way");
    EXPECT_EQ(savesWithin(115), 1);
    EXPECT_EQ(savesWithin(10), 2);
    game.backend.failure.reset();
    EXPECT_EQ(savesWithin(20), 1);

    game.backend.failure = RequestError("no way");
    RoutineOwner afterAPause(game.frames.routines());
    startTask(afterAPause, game.container.get<DataSaveHandler>().SilentSave());
    game.backend.failure.reset();
    EXPECT_EQ(savesWithin(6), 1);
}

}
}
