#include "app/saving/ResumeService.h"

#include "app/saving/SaveSyncer.h"
#include "app/testing/TestWorld.h"
#include "core/messages/MessageKeys.h"
#include "engine/scene/Stage.h"
#include "online/account/AccountServer.h"
#include "online/configuration/ConfigVersionChecker.h"
#include "online/testing/ScriptedConfigurations.h"
#include "rewards/offline/OfflineTimeHandler.h"

#include <QKeyEvent>
#include <QWindow>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct ResumeServiceTest : testing::Test, ServerClock {
    explicit ResumeServiceTest(bool isOpen = true, double secondsOfStart = 0) {
        world.begin();
        time.AutoResync = true;
        time.SyncTime();
        configurations.offer("0.0.0");
        world.services.instance(service);
        overlay = &world.stage.make("SaveSyncOverlay.qml", world.services, {});
        world.clock.now += secondsOfStart;
        world.messages.Broadcast(GeneralEvents::GameStarted);
        pass(1);
        if (isOpen) showView();
        world.town().MoneyProductionPerSecond = 10;
    }

    Async<DateTime> GetServerTime() override {
        if (isClockSilent) throw std::runtime_error("no answer");
        const DateTime answer(world.clock.utc());
        if (answersLate) co_await nextFrame();
        co_return answer;
    }

    void pass(double seconds) {
        world.clock.now += seconds;
        world.frames.run(std::min(seconds, 0.1));
        time.Tick();
    }
    void showView() {
        world.messages.Broadcast(GeneralEvents::SceneLoaded, QString("TownView"));
        runFrames();
    }
    void pause(double seconds) {
        world.lifecycle.setPaused(true);
        world.clock.now += seconds;
    }
    void resume() {
        world.lifecycle.setPaused(false);
        runFrames();
    }
    void runFrames() {
        for (int frame = 0; frame < 5; ++frame)
            pass(0);
    }
    /// Stores the date of another device's pause, which is this much later than this device's.
    void saveElsewhere(double secondsLater) {
        world.saves.SaveSync("SaveDate", saver.PausedSince()->addSeconds(secondsLater));
    }
    double paid() { return world.town().OfflineTimeEarnings->Money; }
    double savedDiamonds() {
        const auto document = world.backend.stored<LocalData>("LocalData");
        return StringSerializationAPI::Deserialize<KingdomData>(document->Data.at("KingdomData"))->HardCurrencyStock;
    }

    TestWorld world;
    TimeSyncService time{world.clock, this, &world.frames.routines(), &world.lifecycle};
    AccountServer server{"http://shared.example"};
    HttpClient http;
    TallowbyConfig identity;
    TallowbyBackend::Settings settings;
    ScriptedConfigurations configurations{http, world.clock, world.device, identity, settings};
    Version game{0, 1, 0};
    ConfigLoadService configLoadService{configurations, &game};
    ConfigVersionChecker configuration{world.configService, configLoadService};
    DataSaveHandler& saver = world.get<DataSaveHandler>();
    SaveSyncer syncer{world.saves, saver, server};
    ResumeService service{time,
                          syncer,
                          world.get<OfflineTimeHandler>(),
                          saver,
                          configuration,
                          world.get<RestartService>(),
                          world.lifecycle,
                          world.frames,
                          world.messages,
                          world.saves,
                          world.input};
    KingdomData& kingdom = world.kingdom.Data();
    QObject* overlay = nullptr;
    bool isClockSilent = false, answersLate = false;
};

TEST_F(ResumeServiceTest, PaysAWholeNightWhenTheNetworkIsLate) {
    pause(8 * 3600);
    isClockSilent = true;
    resume();
    pass(5);
    EXPECT_TRUE(overlay->property("waitsForTime").toBool());
    EXPECT_EQ(paid(), 0);
    EXPECT_TRUE(saver.PausedSince()) << "a save would say that the night was paid";
    isClockSilent = false;
    for (int second = 0; second < 6; ++second)
        pass(1);
    EXPECT_FALSE(overlay->property("waitsForTime").toBool());
    EXPECT_NEAR(paid(), 8 * 3600 * 10 * 0.5, 10) << "not for the seconds in which the player watched the towns work";
    EXPECT_FALSE(saver.PausedSince());
}

TEST_F(ResumeServiceTest, PaysNoMinuteTwiceWhenThePlayerLeavesAgainBeforeTheClockIsSet) {
    kingdom.LoadedScenesData->CurrentTown = &world.town();
    isClockSilent = true;
    pause(600);
    resume();
    for (int second = 0; second < 300; ++second)
        pass(1);
    pass(3600); // the device sleeps
    for (int second = 0; second < 300; ++second)
        pass(1);
    pause(100);
    isClockSilent = false;
    resume();
    EXPECT_NEAR(paid(), (600 + 3600 + 100) * 10 * 0.5, 10) << "the towns worked in the other 600 seconds";
    EXPECT_FALSE(saver.PausedSince());
    for (int second = 0; second < 50; ++second)
        pass(1);
    pause(200);
    resume();
    EXPECT_NEAR(paid(), (600 + 3600 + 100 + 200) * 10 * 0.5, 10) << "what was played before it does not shorten it";
}

TEST_F(ResumeServiceTest, AnAnswerThatWaitedDuringTheAbsenceDoesNotSetTheClock) {
    answersLate = true;
    pause(10);
    world.lifecycle.setPaused(false);
    pause(3600);
    resume();
    EXPECT_NEAR(totalSeconds(time.Now() - DateTime(world.clock.utc())), 0, 1);
    EXPECT_NEAR(paid(), 3610 * 10 * 0.5, 1);
}

TEST_F(ResumeServiceTest, SavesBeforeANewConfigurationRestartsTheGame) {
    world.backend.failure = RequestError("the pause cannot be saved");
    kingdom.HardCurrencyStock = 7;
    pause(3600);
    configurations.offer("0.0.1");
    resume();
    EXPECT_EQ(world.restarts, 0) << "what was played before the pause would be lost";
    world.backend.failure.reset();
    pause(10);
    world.backend.games.erase("LocalData");
    const int restartsBefore = world.restarts;
    resume();
    EXPECT_EQ(world.restarts, restartsBefore + 1);
    EXPECT_EQ(savedDiamonds(), 7);
    EXPECT_NEAR(paid(), 3610 * 10 * 0.5, 1);
}

TEST_F(ResumeServiceTest, StartsAgainWhenAnotherDeviceHasSavedMeanwhile) {
    const std::pair<double, double> harmless[] = {{59, 70}, {300, 0}, {300, 60}, {300, -60}};
    for (const auto& [seconds, later] : harmless) {
        pause(seconds);
        saveElsewhere(later);
        resume();
        EXPECT_EQ(world.restarts, 0) << seconds << " " << later;
        EXPECT_FALSE(saver.PausedSince());
    }
    pause(300);
    saveElsewhere(61);
    const int requests = world.backend.requests;
    resume();
    EXPECT_EQ(world.restarts, 1);
    saver.SaveAtTheEnd();
    EXPECT_EQ(world.backend.requests, requests + 1) << "what is outdated must not replace what is not";
}

TEST_F(ResumeServiceTest, DoesNotTakeItsOwnFormerDateForAnotherDevice) {
    pause(300);
    resume();
    world.backend.failure = RequestError("no way");
    pause(300);
    world.backend.failure.reset();
    resume();
    EXPECT_EQ(world.restarts, 0);
}

TEST_F(ResumeServiceTest, GoesOnWhenNobodyAnswers) {
    pause(300);
    world.backend.failure = RequestError("no way");
    resume();
    EXPECT_EQ(world.restarts, 0);
    EXPECT_FALSE(saver.PausedSince());
}

TEST_F(ResumeServiceTest, AGameThatIsClosedWhilePausedSavesToItsOwnServerWhatThePauseCouldNot) {
    server.url.clear();
    kingdom.HardCurrencyStock = 7;
    world.backend.failure = RequestError("the disk is full");
    pause(300);
    time.Tick();
    world.backend.failure.reset();
    world.lifecycle.quit();
    saver.SaveAtTheEnd();
    EXPECT_EQ(savedDiamonds(), 7);
    EXPECT_NEAR(paid(), 300 * 10 * 0.5, 1) << "the next start pays only from this save on";
}

TEST_F(ResumeServiceTest, CoversTheGameWhileItWaitsAndBeginsAnewAfterAnotherPause) {
    pause(300);
    const Task<Json> late = world.backend.answerLater();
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

TEST_F(ResumeServiceTest, TakesASleepForAPauseButDoesNotSaveOverAnotherDevice) {
    world.saves.SaveSync("SaveDate", time.Now().addSeconds(-5000));
    pass(3600);
    pass(0.1);
    EXPECT_EQ(world.restarts, 0) << "that date is from the last sitting";
    EXPECT_FALSE(saver.PausedSince());
    EXPECT_NEAR(paid(), 3600 * 10 * 0.5, 1);

    world.saves.SaveSync("SaveDate", time.Now().addSeconds(1800));
    world.backend.games.erase("LocalData");
    pass(3600);
    pass(0.1);
    EXPECT_EQ(service.CurrentStep(), ResumeService::Step::TakenOver);
    EXPECT_FALSE(world.backend.games.contains("LocalData"));
}

TEST_F(ResumeServiceTest, AComputerThatWakesByItselfLeavesTheKingdomToTheOtherDevice) {
    world.backend.failure = RequestError("another device", RequestError::TakenOver);
    for (int night = 0; night < 2; ++night) {
        pass(3600);
        pass(0.1);
        EXPECT_EQ(service.CurrentStep(), ResumeService::Step::TakenOver);
        EXPECT_EQ(world.restarts, 0);
    }
    service.GoOnFromNewerSave();
    EXPECT_EQ(world.restarts, 1);
}

/// A game whose kingdom has loaded, but has no view yet.
struct StartedGameTest : ResumeServiceTest {
    explicit StartedGameTest(double secondsOfStart = 0) : ResumeServiceTest(false, secondsOfStart) {
        world.saves.SaveSync();
        world.saves.Load();
    }
    void saveAnotherKingdom() {
        LocalData document = *world.backend.stored<LocalData>("LocalData");
        document.Data.set("KingdomData", "{}");
        world.backend.SaveGame("LocalData", AnyValue(document), {});
    }
    bool isOwner() const { return !world.backend.owner.isEmpty(); }
};

TEST_F(StartedGameTest, TakesTheKingdomOverOnceItStandsAndRepeatsThatUntilTheServerAnswers) {
    QList<bool> told;
    const auto listening = saver.SaveProcessFinished.subscribe([&](bool hasArrived) { told << hasArrived; });
    EXPECT_FALSE(isOwner()) << "its view has not loaded";
    world.backend.failure = RequestError("no way");
    showView();
    EXPECT_EQ(told, QList<bool>({false}));
    world.backend.failure.reset();
    pass(4);
    EXPECT_TRUE(isOwner());
    EXPECT_EQ(world.restarts, 0);
    EXPECT_EQ(service.CurrentStep(), ResumeService::Step::None);
}

TEST_F(StartedGameTest, NothingIsBuiltWhileAnOpenGameElsewhereCouldStillUndoIt) {
    LocalData document;
    document.DeviceId = "another device";
    world.backend.SaveGame("LocalData", AnyValue(document), {});
    world.saves.Load();
    world.backend.failure = RequestError("no way");
    showView();
    EXPECT_EQ(service.CurrentStep(), ResumeService::Step::NewerSave);
    world.backend.failure.reset();
    pass(4);
    EXPECT_TRUE(isOwner());
    EXPECT_EQ(service.CurrentStep(), ResumeService::Step::None);
}

TEST_F(StartedGameTest, GoesOnFromWhatAnotherDeviceHasSavedMeanwhile) {
    saveAnotherKingdom();
    showView();
    EXPECT_TRUE(isOwner()) << "the other device could save again and again";
    EXPECT_EQ(world.restarts, 1);
}

TEST_F(StartedGameTest, AComputerThatWakesByItselfTakesNothingOver) {
    world.backend.failure = RequestError("no way");
    showView();
    world.backend.failure.reset();
    saveAnotherKingdom();
    pass(3600);
    runFrames();
    EXPECT_FALSE(isOwner());
    EXPECT_EQ(service.CurrentStep(), ResumeService::Step::TakenOver);
    EXPECT_EQ(world.restarts, 0);
}

TEST_F(StartedGameTest, LeavesTheKingdomWhereThePlayerHasGoneOnWhileThisNetworkWasAway) {
    world.backend.failure = RequestError("no way");
    showView();
    for (int second = 0; second < 60; ++second)
        pass(1);
    world.backend.failure.reset();
    saveAnotherKingdom();
    for (int second = 0; second < 4; ++second)
        pass(1);
    EXPECT_FALSE(isOwner());
    EXPECT_EQ(service.CurrentStep(), ResumeService::Step::TakenOver);
    EXPECT_EQ(world.restarts, 0);
}

/// A game whose start had to wait for the network.
struct LateGameTest : StartedGameTest {
    LateGameTest() : StartedGameTest(90) {}
};

TEST_F(LateGameTest, TakesTheKingdomOverWhenSomebodyIsThere) {
    showView();
    pass(10);
    EXPECT_FALSE(isOwner()) << "the player may have gone on with another device";
    QWindow window;
    world.input.follow(window);
    QKeyEvent press(QEvent::KeyPress, Qt::Key_A, {});
    QCoreApplication::sendEvent(&window, &press);
    runFrames();
    EXPECT_TRUE(isOwner());
}

TEST_F(ResumeServiceTest, AFrameThatTookAnHourIsNoAbsence) {
    kingdom.LoadedScenesData->CurrentTown = &world.town();
    pass(0.1);
    world.clock.now += 3600;
    world.frames.run(3600);
    pass(0.1);
    EXPECT_EQ(paid(), 0) << "the town has worked for the whole hour in that frame";
}

TEST_F(ResumeServiceTest, AGameLeftOpenLeavesTheKingdomToTheOtherDeviceUntilThePlayerIsBack) {
    for (const bool isAskedOnScreen : {true, false}) {
        world.backend.failure = RequestError("another device", RequestError::TakenOver);
        saver.Save();
        pass(0.1);
        world.backend.failure.reset();
        EXPECT_EQ(service.CurrentStep(), ResumeService::Step::TakenOver);
        const int restartsBefore = world.restarts, requests = world.backend.requests;
        saver.SaveAtTheEnd();
        pass(20);
        EXPECT_EQ(world.backend.requests, requests) << "what is outdated must not replace what is not";
        EXPECT_EQ(world.restarts, restartsBefore) << "the two devices would take turns";
        if (isAskedOnScreen) {
            service.GoOnFromNewerSave();
        } else {
            pause(1);
            resume();
        }
        EXPECT_EQ(world.restarts, restartsBefore + 1);
    }
}

}
}
