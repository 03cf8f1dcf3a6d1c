#include "engine/testing/CapturedLog.h"
#include "state/testing/TestKingdom.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

/// A device, and the backend that holds its saves.
struct RemoteSaveLoadServiceTest : testing::Test, Listener {
    RemoteSaveLoadServiceTest() {
        saves.OnLoadingSucceeded.add(*this, [this] { events.push_back("loaded"); });
        saves.OnLoadingFailed.add(*this, [this](auto& error) { events.push_back("not loaded: " + error.message); });
        saves.OnNothingStored.add(*this, [this] { events.push_back("nothing stored"); });
        saves.OnUpgradeNeeded.add(*this, [this] { events.push_back("upgrade needed"); });
        saves.OnSavingSucceeded.add(*this, [this] { events.push_back("saved"); });
        saves.OnSavingFailed.add(*this, [this](auto& error) { events.push_back("not saved: " + error.message); });
    }

    void load() { saves.Load(); }
    qint64 sentIncrement() { return game.backend.stored<LocalData>("LocalData")->Increment; }

    TestKingdom game;
    RemoteSaveLoadService saves{game.backend, game.device, game.folder, game.frames.routines()};
    QStringList events;
};

TEST_F(RemoteSaveLoadServiceTest, CountsAndSignsWhatItSends) {
    saves.Initialize({});
    for (qint64 increment : {1, 2, 3}) {
        saves.Save();
        EXPECT_EQ(sentIncrement(), increment);
    }
    EXPECT_EQ(game.backend.stored<LocalData>("LocalData")->DeviceId, game.device.installationId);
    load();
    EXPECT_EQ(saves.Document().Increment, 3);

    LocalData document;
    document.Increment = 5;
    saves.Initialize(document);
    EXPECT_TRUE(saves.SaveSync());
    EXPECT_EQ(sentIncrement(), 6);
    load();
    EXPECT_TRUE(saves.SaveSync());
    EXPECT_EQ(sentIncrement(), 7) << "the backend takes a lower one for a save that comes late";

    saves.Initialize({});
    saves.Save();
    EXPECT_FALSE(saves.SaveSync());
    EXPECT_EQ(sentIncrement(), 7);
    EXPECT_EQ(events, QStringList({"saved", "saved", "saved", "loaded", "loaded",
                                   "not saved: Increment smaller than expected."}));
}

TEST_F(RemoteSaveLoadServiceTest, TellsThatAnotherDeviceHasSavedLast) {
    const LocalData other{1, "another", {}};
    game.backend.SaveGame("LocalData", AnyValue(other), {});
    load();
    EXPECT_TRUE(saves.HasUnhandledDeviceMismatchMessages);

    saves.HasUnhandledDeviceMismatchMessages = false;
    saves.OnLoadingSucceededDeviceMismatch.add(*this, [this] { events.push_back("another device"); });
    load();
    EXPECT_FALSE(saves.HasUnhandledDeviceMismatchMessages);
    EXPECT_EQ(events, QStringList({"loaded", "another device", "loaded"}));
}

TEST_F(RemoteSaveLoadServiceTest, TakesOnlyADocumentForOne) {
    load();
    const qint64 number = 7;
    game.backend.SaveGame("LocalData", AnyValue(number), {});
    load();
    game.backend.failure = RequestError("no way");
    load();
    EXPECT_FALSE(saves.IsLoaded());
    EXPECT_EQ(events, QStringList({"nothing stored", "not loaded: an object is expected, but there is a whole number.",
                                   "not loaded: no way"}));
}

TEST_F(RemoteSaveLoadServiceTest, LeavesTheSavesOfANewerGameAlone) {
    LocalData document = game.save();
    document.Data.set("InventoryData", R"({"$version":"InventoryData_v3"})");
    game.backend.SaveGame("LocalData", AnyValue(document), {});
    load();
    saves.Save();
    EXPECT_EQ(game.backend.requests, 2);
    EXPECT_EQ(game.backend.owner, "") << "the newer game may be played right now";
    EXPECT_EQ(events, QStringList({"upgrade needed"}));
}

TEST_F(RemoteSaveLoadServiceTest, RefusesEverythingBeforeItHasADocument) {
    CapturedLog log;
    EXPECT_EQ(saves.Get<LocalData>("x"), nullptr);
    saves.Set(LocalData(), "x");
    saves.Save();
    EXPECT_FALSE(saves.SaveSync());
    EXPECT_EQ(game.backend.requests, 0);
    EXPECT_THAT(log.lines, ElementsAre("error: Trying to get data before it's loaded completely",
                                       "error: Trying to set data before it's loaded completely",
                                       "error: Trying to save data before it's loaded completely",
                                       "error: Trying to save data before it's loaded completely"));
}

TEST_F(RemoteSaveLoadServiceTest, KeepsAMomentBesideTheDocument) {
    std::string outcome;
    const auto loadMoment = [&]() -> Routine {
        try {
            outcome = (co_await saves.Load("SaveDate")).toText().toStdString();
        } catch (const std::exception& error) {
            outcome = error.what();
        }
    };
    game.frames.routines().start(loadMoment());
    EXPECT_EQ(outcome, "Loading data of type System.Int64 with key SaveDate failed. ErrorMessage: There is none.");
    saves.SaveSync("SaveDate", *DateTime::fromText("2024-01-01T00:00:00Z"));
    EXPECT_THAT(game.backend.games["SaveDate"].toStdString(),
                HasSubstr(R"({"#type":"System.Int64","#content":5250082658427387904})"));
    game.frames.routines().start(loadMoment());
    EXPECT_EQ(outcome, "2024-01-01T00:00:00.0000000Z");
}

}
}
