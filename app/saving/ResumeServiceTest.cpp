#include "app/saving/SaveSyncer.h"

#include "core/messages/MessagingService.h"
#include "core/restart/RestartService.h"
#include "engine/scene/Stage.h"
#include "online/account/AccountServer.h"
#include "state/testing/TestKingdom.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct SaveSyncerTest : testing::Test, IRestartable, ServerClock {
    SaveSyncerTest() {
        time.AutoResync = true;
        game.container.instance<IRestartable>(*this);
        game.container.instance(messages);
        game.container.single<RestartService>();
        game.container.instance(server);
        overlay = &stage.make("SaveSyncOverlay.qml", game.container, {});
        pass(1000);
        game.kingdom.Data().IsOfflineTimeOutstanding = false;
    }

    void restart() override { ++restarts; }
    Async<DateTime> GetServerTime() override {
        if (isClockSilent) throw std::runtime_error("no answer");
        co_return DateTime(game.clock.utc());
    }

    void pass(double seconds) {
        game.clock.now += seconds;
        game.frames.run(seconds);
        time.Tick();
    }
    void pause(double seconds) {
        game.lifecycle.setPaused(true);
        game.clock.now += seconds;
    }
    void resume() {
        game.lifecycle.setPaused(false);
        pass(0.1);
    }
    /// Somebody else pauses this much later than this device did.
    void saveElsewhere(double secondsLater) {
        game.saves.SaveSync("SaveDate", saver.PausedSince()->addSeconds(secondsLater));
    }

    AccountServer server{"http://shared.example"};
    MessagingService messages;
    TestKingdom game;
    TimeSyncService time{game.clock, this, &game.frames.routines(), &game.lifecycle};
    Stage stage{game.frames};
    DataSaveHandler& saver = game.container.get<DataSaveHandler>();
    QObject* overlay = nullptr;
    int restarts = 0;
    bool isClockSilent = false;
};

TEST_F(SaveSyncerTest, TakesNoNoticeOfShortPauses) {
    pause(59);
    saveElsewhere(59);
    const int requests = game.backend.requests;
    resume();
    EXPECT_EQ(game.backend.requests, requests);
    EXPECT_FALSE(saver.PausedSince());
}

TEST_F(SaveSyncerTest, StartsAgainWhenAnotherDeviceHasSavedMeanwhile) {
    for (const double later : {0, 60, -60}) {
        pause(300);
        saveElsewhere(later);
        resume();
        EXPECT_EQ(restarts, 0) << later;
        EXPECT_FALSE(saver.PausedSince());
    }
    pause(300);
    saveElsewhere(61);
    resume();
    EXPECT_EQ(restarts, 1);
    const int requests = game.backend.requests;
    saver.SaveAtTheEnd();
    EXPECT_EQ(game.backend.requests, requests) << "what is outdated must not replace what is not";
}

TEST_F(SaveSyncerTest, DoesNotTakeItsOwnFormerDateForAnotherDevice) {
    pause(300);
    resume();
    game.backend.failure = RequestError("no way");
    pause(300);
    game.backend.failure.reset();
    resume();
    EXPECT_EQ(restarts, 0);
}

TEST_F(SaveSyncerTest, GoesOnWhenNobodyAnswers) {
    pause(300);
    game.backend.failure = RequestError("no way");
    resume();
    EXPECT_EQ(restarts, 0);
    EXPECT_FALSE(saver.PausedSince());
}

TEST_F(SaveSyncerTest, AGameThatIsClosedWhilePausedSavesToItsOwnServerWhatThePauseCouldNot) {
    server.url.clear();
    game.kingdom.Data().HardCurrencyStock = 7;
    game.backend.failure = RequestError("the disk is full");
    pause(300);
    game.backend.failure.reset();
    game.lifecycle.quit();
    saver.SaveAtTheEnd();
    const auto document = game.backend.stored<LocalData>("LocalData");
    EXPECT_EQ(StringSerializationAPI::Deserialize<KingdomData>(document->Data.at("KingdomData"))->HardCurrencyStock, 7);
}

TEST_F(SaveSyncerTest, CoversTheGameWhileItWaitsAndBeginsAnewAfterAnotherPause) {
    pause(300);
    const Task<Json> late = game.backend.answerLater();
    resume();
    EXPECT_TRUE(overlay->property("covering").toBool());
    const auto first = saver.PausedSince();
    pause(300);
    late.complete();
    pass(0.1);
    EXPECT_EQ(saver.PausedSince(), first) << "nobody has looked since the second pause";
    resume();
    EXPECT_FALSE(overlay->property("covering").toBool());
    EXPECT_FALSE(saver.PausedSince());
}

TEST_F(SaveSyncerTest, AsksTheClockAgainUntilItAnswers) {
    pause(10);
    isClockSilent = true;
    resume();
    pass(5);
    EXPECT_TRUE(saver.PausedSince());
    EXPECT_TRUE(overlay->property("waitsForTime").toBool());
    isClockSilent = false;
    for (int second = 0; second < 6; ++second)
        pass(1);
    EXPECT_FALSE(saver.PausedSince());
    EXPECT_FALSE(overlay->property("waitsForTime").toBool());
}

TEST_F(SaveSyncerTest, TakesASleepForAPauseButDoesNotSaveOverAnotherDevice) {
    const DateTime asleep = time.Now();
    game.saves.SaveSync("SaveDate", asleep.addSeconds(-5000));
    pass(3600);
    pass(0.1);
    EXPECT_EQ(restarts, 0) << "that date is from the last sitting";
    EXPECT_FALSE(saver.PausedSince());
    EXPECT_EQ(game.kingdom.Data().DateSinceLastSave, asleep) << "the towns are paid from there";

    game.saves.SaveSync("SaveDate", time.Now().addSeconds(1800));
    game.backend.games.erase("LocalData");
    pass(3600);
    pass(0.1);
    EXPECT_EQ(restarts, 1);
    EXPECT_FALSE(game.backend.games.contains("LocalData"));
}

}
}
