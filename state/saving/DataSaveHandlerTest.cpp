/*
 * Checks when DataSaveHandler uploads, which records it puts into the document and which results
 * it announces. The fixture opens the gate with AllowSave() and collects each announced result in
 * `results`. What was saved is read back from the test backend, so the tests judge what has
 * arrived and not what the handler believes.
 */
#include "state/testing/TestKingdom.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct DataSaveHandlerTest : testing::Test, Listener {
    DataSaveHandlerTest() {
        saver.AllowSave();
        saver.SaveProcessFinished.add(*this, [this](bool succeeded) { results.push_back(succeeded); });
    }

    std::unique_ptr<LocalData> sent() { return game.backend.stored<LocalData>("LocalData"); }
    DateTime sentDate() { return DateTime::fromBinary(*game.backend.stored<qint64>("SaveDate")); }
    // Decodes twice: the backend holds the document, and the document holds the kingdom's record
    // as a text.
    double sentDiamonds() {
        return StringSerializationAPI::Deserialize<KingdomData>(sent()->Data.at("KingdomData"))->HardCurrencyStock;
    }
    DateTime now() { return game.time.Now(); }

    // Must stay the first of these members, since `kingdom` and `saver` are references into it and
    // are initialized in the order of declaration.
    TestKingdom game;
    KingdomData& kingdom = game.kingdom.Data();
    DataSaveHandler& saver = game.container.get<DataSaveHandler>();
    std::vector<bool> results;
};

TEST_F(DataSaveHandlerTest, SavesAllRecordsInTheirOrder) {
    saver.Save();
    QStringList keys;
    const auto document = sent();
    for (const auto& [key, text] : document->Data)
        keys << key;
    // Records that nobody asked for are left as they were downloaded; only the rating always comes along.
    EXPECT_EQ(keys, QStringList({"KingdomData", "LoadedScenes", "TutorialsData", "RegionDatas", "ObjectSelectionDatas",
                                 "CameraSaveDatas", "TownDatas", "RatingData"}));
    // Save() reports every result, so this failure follows the success of the first save in
    // `results`.
    game.backend.failure = RequestError("no way");
    saver.Save();
    EXPECT_EQ(results, (std::vector{true, false}));
}

// Does without the fixture, whose constructor would open the gate. Here nobody calls AllowSave(),
// so neither a request, a pause nor the end may reach the backend.
TEST(DataSaveHandler, SavesNothingBeforeTheKingdomStands) {
    TestServices game;
    game.container.get<RemoteSaveLoadService>().Initialize({});
    auto& saver = game.container.get<DataSaveHandler>();
    saver.Save();
    game.lifecycle.setPaused(true);
    saver.SaveAtTheEnd();
    EXPECT_EQ(game.backend.requests, 0);
}

TEST_F(DataSaveHandlerTest, APauseSavesAndThenShutsTheGateUntilSomebodyHasLooked) {
    kingdom.HardCurrencyStock = 1;
    game.pass(10);
    const DateTime pause = now();
    game.lifecycle.setPaused(true);
    EXPECT_EQ(sentDate(), pause);
    EXPECT_EQ(sentDiamonds(), 1);
    EXPECT_EQ(kingdom.DateSinceLastSave, pause);

    // The player may have played on with another device, and this one must not overwrite that save.
    game.lifecycle.setPaused(false);
    game.pass(10);
    kingdom.HardCurrencyStock = 2;
    EXPECT_EQ(kingdom.DateSinceLastSave, pause) << "what the towns made meanwhile is still to be paid";
    // Counting requests also catches an upload of the date alone, which the stored diamonds would
    // not show.
    const int requests = game.backend.requests;
    saver.Save();
    game.lifecycle.setPaused(true);
    saver.SaveAtTheEnd();
    EXPECT_EQ(game.backend.requests, requests);
    // The second pause came ten seconds later but must not move this date: pause() returns at the
    // shut gate before it takes a new one.
    EXPECT_EQ(saver.PausedSince(), pause);

    saver.AllowSave();
    saver.Save();
    EXPECT_EQ(sentDiamonds(), 2);

    // The gate is still open from AllowSave(), so it is the ban alone that keeps the 3 from
    // arriving, and the backend stays at 2.
    saver.ForbidSave();
    kingdom.HardCurrencyStock = 3;
    saver.SaveAtTheEnd();
    EXPECT_EQ(sentDiamonds(), 2);
}

TEST_F(DataSaveHandlerTest, SavesAtTheEnd) {
    game.pass(5);
    saver.SaveAtTheEnd();
    // Five seconds have passed, yet the default date is sent, because only a pause, a sleep or
    // quitting sets it.
    EXPECT_EQ(sentDate(), DateTime()) << "nobody has paused or quit";
    game.lifecycle.quit();
    kingdom.HardCurrencyStock = 7;
    saver.SaveAtTheEnd();
    EXPECT_EQ(sentDate(), now());
    EXPECT_EQ(sentDiamonds(), 7);
}

TEST_F(DataSaveHandlerTest, SilentSavesTellOnlyWhenSavingStopsOrWorksAgain) {
    RoutineOwner routines(game.frames.routines());
    for (const bool works : {true, false, false, true, true}) {
        game.backend.failure = works ? std::nullopt : std::optional(RequestError("no way"));
        // The failure is set before each task starts, and the short pass lets the task end before
        // the next round changes it.
        startTask(routines, saver.SilentSave());
        game.pass(0.1);
    }
    // The handler starts out as if the last save had arrived, so the first success is silent. The
    // first failure is announced, the second is not, the success after it is, and the last one is
    // silent again.
    EXPECT_EQ(results, (std::vector{false, true}));
}

}
}
