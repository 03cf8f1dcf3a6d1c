#include "devtools/calls/DiffUtil.h"
#include "engine/testing/CapturedLog.h"
#include "online/account/AuthenticationService.h"
#include "online/backend/VersionInfoService.h"
#include "online/testing/ScriptedServer.h"
#include "online/testing/TestDevice.h"
#include "server/Endpoint.h"
#include "server/GameServer.h"
#include "state/saving/LocalData.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::Contains;

struct SaveGameServiceTest : testing::Test {
    SaveGameServiceTest() { device.run(device.get<AuthenticationService>().CreateNewAccount()); }

    SaveGameService& saves() { return device.get<SaveGameService>(); }
    qint64 codeOf(const auto& work) {
        try {
            work();
            return 0;
        } catch (const RequestError& error) {
            return error.responsCode;
        }
    }

    TemporaryFolder folder;
    GameServer server{{.folder = folder.path("server")}};
    TestDevice device{server.port()};
};

TEST_F(SaveGameServiceTest, aGameComesBackAsItWas) {
    LocalData game;
    game.Increment = 9'007'199'254'740'993;
    game.Data.set("KingdomData", R"({"$version":"KingdomData_v1","name":"Jörg \"5.0\""})");
    resultOf(saves().SaveGame("LocalData", AnyValue(game)));
    EXPECT_TRUE(saves().SaveGameSync("SaveDate", AnyValue(game.Increment)));

    const auto stored = StringSerializationAPI::Deserialize<LocalData>(resultOf(saves().LoadGame("LocalData")));
    EXPECT_EQ(stored->Increment, game.Increment);
    EXPECT_EQ(*stored->Data.find("KingdomData"), *game.Data.find("KingdomData"));
    EXPECT_EQ(*StringSerializationAPI::Deserialize<qint64>(resultOf(saves().LoadGame("SaveDate"))), game.Increment);
}

TEST_F(SaveGameServiceTest, aGameBelongsToTheSittingThatLoadedItLast) {
    const auto save = [&](const char* sitting) {
        return codeOf([&] { resultOf(saves().SaveGame("LocalData", AnyValue(LocalData()), sitting)); });
    };
    EXPECT_EQ(save("kitchen"), 0);
    EXPECT_EQ(save("garden"), 0) << "nobody has loaded it yet";
    resultOf(saves().LoadGame("LocalData", "kitchen"));
    EXPECT_TRUE(saves().SaveGameSync("SaveDate", AnyValue(qint64(1))));
    resultOf(saves().LoadGame("SaveDate", "garden"));
    EXPECT_EQ(save("garden"), RequestError::TakenOver) << "it has only asked for the date of the last save";
    EXPECT_FALSE(saves().SaveGameSync("LocalData", AnyValue(LocalData()), "garden"));
    EXPECT_EQ(save(""), 0) << "an earlier version";
    EXPECT_FALSE(resultOf(saves().LookAtGame("LocalData", "garden")).isNull());
    EXPECT_EQ(save("kitchen"), 0) << "an outdated game may only have looked at it";
    resultOf(saves().LoadGame("LocalData"));
    EXPECT_EQ(save("kitchen"), RequestError::TakenOver) << "the earlier version plays now";

    server.inside([](const ServerState& state) {
        state.database.keepCopy();
        state.database.returnToCopy();
    });
    EXPECT_EQ(save("kitchen"), 0) << "the open game is newer than the copy";
}

TEST_F(SaveGameServiceTest, theLastSaveIsNotUndoneByAnEarlierOneThatTakesLonger) {
    LocalData earlier, last;
    earlier.Data.set("KingdomData", QString(1'000'000, 'x'));
    last.Increment = 1;
    const auto upload = saves().SaveGame("LocalData", AnyValue(earlier));
    EXPECT_TRUE(saves().SaveGameSync("LocalData", AnyValue(last)));
    codeOf([&] { resultOf(upload); }); // On a slow machine it is ended for the last one.
    EXPECT_EQ(StringSerializationAPI::Deserialize<LocalData>(resultOf(saves().LoadGame("LocalData")))->Increment, 1);
}

TEST_F(SaveGameServiceTest, aSaveThatTheNetworkDeliversLateReplacesNoNewerOne) {
    const auto save = [&](const char* sitting, qint64 number) {
        LocalData game;
        game.Increment = number;
        // A failure would tell the player that the game is not saved, and give back what was donated.
        resultOf(saves().SaveGame("LocalData", AnyValue(game), sitting));
        return StringSerializationAPI::Deserialize<LocalData>(resultOf(saves().LookAtGame("LocalData", {})))->Increment;
    };
    EXPECT_EQ(save("kitchen", 30), 30);
    EXPECT_EQ(save("kitchen", 29), 30) << "the sitting that has begun the game";
    resultOf(saves().LoadGame("LocalData", "garden"));
    EXPECT_EQ(save("garden", 1), 1) << "each sitting counts its own saves";
    EXPECT_EQ(save("garden", 3), 3);
    EXPECT_EQ(save("garden", 2), 3);
    EXPECT_EQ(save("", 1), 1) << "an earlier version counts anew at each start";
}

TEST_F(SaveGameServiceTest, aRequestThatTheNetworkDeliversLateTakesNoGameFromTheNextDevice) {
    const auto load = [&](const char* sitting) {
        return codeOf([&] { resultOf(saves().LoadGame("LocalData", sitting)); });
    };
    resultOf(saves().SaveGame("LocalData", AnyValue(LocalData()), "kitchen"));
    EXPECT_EQ(load("kitchen"), 0);
    resultOf(saves().LookAtGame("LocalData", "garden"));
    EXPECT_EQ(load("hall"), 0);
    EXPECT_EQ(load("hall"), 0) << "the first answer may be lost";
    EXPECT_EQ(load("garden"), RequestError::TakenOver);
    EXPECT_EQ(codeOf([&] { resultOf(saves().SaveGame("LocalData", AnyValue(LocalData()), "hall")); }), 0);
    resultOf(saves().LookAtGame("LocalData", "garden"));
    EXPECT_EQ(load("garden"), 0) << "its player has started it once more";
}

TEST_F(SaveGameServiceTest, partsOfAGameCanBeReadAndChanged) {
    LocalData game;
    resultOf(saves().SaveGame("LocalData", AnyValue(game)));
    LocalData later = game;
    later.Increment = 5;
    EXPECT_TRUE(DiffUtil::GetPatchJson(AnyValue(game), AnyValue(game)).empty());
    device.run(saves().UpdateValues("LocalData", DiffUtil::GetPatchJson(AnyValue(game), AnyValue(later))));
    const auto values = device.run(saves().LoadValues("LocalData", {"Increment", "nothing"}));
    EXPECT_EQ(values.entries.size(), 1);
    EXPECT_EQ(std::get<qint64>(values.entries.find("Increment")->value), 5);
    EXPECT_EQ(device.run(saves().DeleteGame("LocalData")).deletedEntries, 1);
    EXPECT_TRUE(resultOf(saves().LoadGame("LocalData")).isNull());
}

TEST_F(SaveGameServiceTest, onlyWhatWasNeverStoredCountsAsNothing) {
    EXPECT_TRUE(resultOf(saves().LoadGame("LocalData")).isNull());
    device.get<RequestHandler>().InitializeServer("http://127.0.0.1", 1);
    EXPECT_THROW(resultOf(saves().LoadGame("LocalData")), RequestError);
}

TEST_F(SaveGameServiceTest, nothingIsSentWithoutAKey) {
    const LocalData game;
    CapturedLog log;
    EXPECT_EQ(codeOf([&] { resultOf(saves().SaveGame("", AnyValue(game))); }), 5001);
    EXPECT_EQ(codeOf([&] { resultOf(saves().LoadGame("null")); }), 5001);
    EXPECT_FALSE(saves().SaveGameSync("", AnyValue(game)));
    EXPECT_THAT(log.lines, Contains("error: SaveGameService SAVEGAME Error : Key is null").Times(3));
    EXPECT_EQ(log.lines.size(), 3);
}

TEST_F(SaveGameServiceTest, theBackendTellsItsVersionAndWhoAsks) {
    VersionInfoService versions(device.get<RequestHandler>());
    EXPECT_EQ(device.run(versions.GetVersionInfo()).version, GAME_VERSION);
    EXPECT_EQ(device.run(versions.AuthorizedGet()).tokenData.userId, device.get<BackendUser>().UserId.get());
}

TEST_F(SaveGameServiceTest, anAnswerWithoutSuccessIsAFailure) {
    ScriptedServer refusing({{200, R"({"success":false})"}});
    device.get<RequestHandler>().InitializeServer("http://127.0.0.1", refusing.serverPort());
    const LocalData game;
    EXPECT_THROW(resultOf(saves().LoadGame("LocalData")), RequestError);
    EXPECT_THROW(resultOf(saves().SaveGame("LocalData", AnyValue(game))), RequestError);
}

}
}
