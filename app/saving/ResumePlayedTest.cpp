#include "app/testing/HastyEdition.h"
#include "app/testing/PlayedGame.h"
#include "core/configuration/Config.h"
#include "engine/data/GeneralForm.h"
#include "online/account/AuthenticationService.h"
#include "online/configuration/TallowbyBackend.h"
#include "online/testing/TestDevice.h"
#include "production/model/ProducerUpgradeService.h"
#include "server/Endpoint.h"
#include "server/ServerSecrets.h"
#include "server/testing/Outage.h"
#include "state/saving/RemoteSaveLoadService.h"
#include "world/kingdom/KingdomCreationService.h"

namespace Quillmere {
namespace {

using namespace std::chrono_literals;

/// An edition in which the kingdom loads and does not open, while the test wants that.
struct JammedEdition : HastyEdition {
    void installBase(Container& game) const override {
        if (isJammed) game.without<KingdomCreationService>();
    }
    bool isJammed = false;
};

/// A game that uses the server of another installation. The test sets the clocks of both forward.
struct ResumePlayedTest : testing::Test, PlayedGame {
    ResumePlayedTest() {
        edition = &hasty;
        openServer();
        Preferences preferences{DataFolder()};
        preferences.write("server", QStringLiteral("http://127.0.0.1:%1").arg(server->port()));
        preferences.save();
    }
    ~ResumePlayedTest() override { game.reset(); }

    void openServer() {
        server.emplace(
            GameServer::Settings{.folder = serverFolder.path(""), .now = [this] { return hasty.clock().utc(); }});
    }
    void build(int level) {
        town().SetCurrency(SoftCurrency::Money, 1e9);
        town().SetCurrency(SoftCurrency::Worker, 1e3);
        for (ProducerData* producer : town().GetProducerDatas()) {
            base().get<ProducerUpgradeService>().MultipleOutputUpgradesForProducer(*producer, level);
            base().get<ProducerUpgradeService>().MultipleWorkerUpgradesForProducer(*producer, 5);
        }
    }

    QByteArray savedGame() {
        QByteArray save;
        server->inside([&](const ServerState& state) {
            save = state.database.run("SELECT value FROM saves WHERE key = 'LocalData'").first().value(0).toByteArray();
        });
        return save;
    }

    TemporaryFolder serverFolder;
    JammedEdition hasty;
    std::optional<GameServer> server;
};

TEST_F(ResumePlayedTest, aKingdomStaysWithTheDeviceThatPlaysItUntilItStandsHere) {
    start();
    game.reset();
    const auto ask = [this](const QString& statement) {
        QString answer;
        server->inside([&](const ServerState& state) {
            const auto rows = state.database.run(statement);
            if (!rows.isEmpty()) answer = rows.first().value(0).toString();
        });
        return answer;
    };
    const auto owner = [&] { return ask("SELECT sitting FROM saves WHERE key = 'LocalData'"); };
    ask("UPDATE saves SET sitting = 'another device' WHERE key = 'LocalData'");

    hasty.isJammed = true;
    faults.expect("KingdomCreationService");
    faults.expect("The kingdom cannot be opened");
    launch();
    ASSERT_TRUE(waitFor([this] { return reads("The gate is jammed"); }));
    EXPECT_EQ(owner(), "another device");

    hasty.isJammed = false;
    press("Try again");
    EXPECT_TRUE(waitFor([&] { return owner() != "another device"; }));
}

TEST_F(ResumePlayedTest, whoseSavesDoNotArriveKeepsTheKingdomAllTheSame) {
    start();
    build(3);
    const auto user =
        std::make_pair(base().get<BackendUser>().UserId.get(), *base().get<BackendUser>().CurrentPin.get());
    game.reset();
    const SystemClock clock;
    const TimeSyncService time(clock);
    TestDevice atHome(server->port());
    atHome.get<AuthenticationService>().SetAuthenticatedUser(user.first, user.second, {});
    auto& savesAtHome = atHome.get<RemoteSaveLoadService>();
    atHome.run(savesAtHome.InitialLoad());
    ASSERT_EQ(atHome.run(savesAtHome.TakeOver(true)), TakeOverOutcome::Done);
    ASSERT_TRUE(savesAtHome.SaveSync());

    const auto ask = [this](const char* statement) {
        server->inside([&](const ServerState& state) { state.database.run(statement); });
    };
    ask("CREATE TRIGGER badUplink BEFORE UPDATE OF value ON saves WHEN new.savedBy != old.savedBy "
        "BEGIN SELECT RAISE(ABORT, 'it does not arrive'); END");
    faults.expect("The game could not be saved");
    faults.expect("it does not arrive");
    faults.expect("500 Internal Server Error");
    faults.expect("409 Conflict");
    start();
    build(7);
    tap({640, 5});
    ASSERT_TRUE(waitFor([this] { return reads("Not saved. Trying again ..."); }));
    EXPECT_FALSE(savesAtHome.SaveSync()) << "the game that was left open would undo what is played here";
    ask("DROP TRIGGER badUplink");
    ASSERT_TRUE(waitFor([this] { return !reads("Not saved. Trying again ..."); }));
    game.reset();
    start();
    EXPECT_EQ(town().GetProducerDatas().front()->OutputLevel, 10);
    game.reset();
}

TEST_F(ResumePlayedTest, aNightIsPaidWhenTheNetworkIsSecondsLate) {
    start();
    build(10);
    watch(1000);
    const double rate = town().MoneyProductionPerSecond;
    faults.expect("Sync Time Error");
    const Outage outage(server);
    hasty.skip(8h);
    ASSERT_TRUE(waitFor([&] { return reads("We are setting the tower clock"); }));
    rest(4000);
    keepPicture("late-network");
    openServer();
    ASSERT_TRUE(waitFor([&] { return offers("Collect"); }));
    keepPicture("night");
    EXPECT_NEAR(town().OfflineTimeEarnings->Money, 8 * 3600 * rate * 0.5, 100 * rate);
    const double wealth = money() + town().OfflineTimeEarnings->Money;
    press("Collect");
    EXPECT_GE(money(), wealth);
    game.reset();
    start();
    EXPECT_GE(money(), wealth);
}

TEST_F(ResumePlayedTest, whatThePlayerDoesIsSavedSoonWhileTheGameGoesOn) {
    start();
    kingdom().HardCurrencyStock = 47'114'711;
    tap({640, 5});
    QElapsedTimer time;
    time.start();
    const auto isSaved = [this] {
        rest(200);
        return savedGame().contains("47114711");
    };
    EXPECT_TRUE(waitFor(isSaved));
    EXPECT_LT(time.elapsed(), 60'000) << "a killed program would lose it";
}

TEST_F(ResumePlayedTest, aConfigurationThatIsPushedDuringASleepCostsNothing) {
    start();
    build(7);
    auto config = fromJson<Config>(ShippedFolder().read("config.json"));
    Version next = base().get<ConfigService>().Config().configVersion;
    ++next.increment;
    const auto pushed =
        startTask(base().get<AsyncProcessor>(),
                  base().get<TallowbyBackend>().SetConfig(next, toJson(config), writeKeyOf(serverFolder)));
    ASSERT_TRUE(waitFor([&] { return pushed.isDone(); }));
    pushed.result();

    const QPointer<QObject> before = &game->scenes().find("Base")->object();
    hasty.skip(1h);
    ASSERT_TRUE(waitFor([&] { return !before && game->isPlaying(); }));
    EXPECT_EQ(base().get<ConfigService>().Config().configVersion, next);
    EXPECT_EQ(town().GetProducerDatas().front()->OutputLevel, 7);
    keepPicture("pushed");
}

TEST_F(ResumePlayedTest, aSaveOpensWhoseBuildingsAndTownsTheContentDoesNotList) {
    start();
    build(3);
    const QString home = town().LocationID;
    base().get<ProducerDatasRepository>().AddProducerData(home, ProducerType(99),
                                                          std::make_shared<ProducerData>(ProducerType(99)));
    base().get<TownDatasRepository>().AddTownData("GrasRegion", "Atlantis", std::make_shared<TownData>("Atlantis"));
    for (int again = 0; again < 2; ++again) {
        game.reset();
        start();
        EXPECT_EQ(town().GetProducerDatas().front()->OutputLevel, 3);
        EXPECT_FALSE(kingdom().GetTownDataOfLocation("Atlantis"));
        EXPECT_TRUE(base().get<TownDatasRepository>().Data().at("GrasRegion").contains("Atlantis"));
        EXPECT_TRUE(base().get<ProducerDatasRepository>().Data().at(home).contains(99));
    }
}

}
}
