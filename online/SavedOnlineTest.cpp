#include "online/account/AuthenticationService.h"
#include "online/testing/TestDevice.h"
#include "server/testing/Outage.h"
#include "server/testing/ServerProcess.h"
#include "state/saving/RemoteSaveLoadService.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::AnyOf;
using testing::ElementsAre;

/// A device and its game, whose progress is a single number.
class Player : public Listener {
public:
    explicit Player(quint16 port) : _device(port) {
        _device.run(_device.get<AuthenticationService>().CreateNewAccount());
        begin({});
    }
    /// Makes a player who uses the account of another one.
    Player(quint16 port, Player& other) : _device(port) {
        const auto& user = other._device.get<BackendUser>();
        _device.get<AuthenticationService>().SetAuthenticatedUser(user.UserId, *user.CurrentPin.get(), {});
        load();
    }

    /// Loads the progress from the backend, and records the events.
    int load() {
        listen();
        _device.run(saves().InitialLoad());
        const auto progress = saves().IsLoaded() ? saves().Get<int>("progress") : nullptr;
        return progress ? *progress : -1;
    }
    void play(int progress) { saves().Set(progress, "progress"); }
    void save() { _device.run(saves().InitialSave()); }
    bool saveAtOnce() { return saves().SaveSync(); }
    bool takeOver(bool evenIfOutdated = true) {
        return _device.run(saves().TakeOver(evenIfOutdated)) == TakeOverOutcome::Done;
    }
    void restart(quint16 port) {
        _device.start(port);
        _device.get<AuthenticationService>().TryAuthenticate();
    }

    std::vector<std::string> events;

private:
    RemoteSaveLoadService& saves() { return _device.get<RemoteSaveLoadService>(); }
    void begin(LocalData document) {
        listen();
        saves().Initialize(std::move(document));
    }
    void listen() {
        stopListening();
        saves().OnLoadingSucceeded.add(*this, [this] { events.push_back("loaded"); });
        saves().OnLoadingSucceededDeviceMismatch.add(*this, [this] { events.push_back("from another device"); });
        saves().OnLoadingFailed.add(*this, [this](const RequestError&) { events.push_back("not loaded"); });
        saves().OnNothingStored.add(*this, [this] { events.push_back("nothing stored"); });
        saves().OnSavingSucceeded.add(*this, [this] { events.push_back("saved"); });
        saves().OnSavingFailed.add(*this, [this](const RequestError&) { events.push_back("not saved"); });
    }

    TestDevice _device;
};

struct SavedOnlineTest : testing::Test {
    quint16 serve(std::chrono::seconds tokenLife = std::chrono::years(10)) {
        server.reset();
        server.emplace(GameServer::Settings{.folder = folder.path("server"), .tokenLife = tokenLife});
        return server->port();
    }

    TemporaryFolder folder;
    std::optional<GameServer> server;
};

TEST_F(SavedOnlineTest, whatWasSavedIsThereAtTheNextStart) {
    Player player(serve());
    player.play(1);
    player.save();
    player.play(2);
    EXPECT_TRUE(player.saveAtOnce());
    player.restart(serve());
    EXPECT_EQ(player.load(), 2);
    EXPECT_THAT(player.events, ElementsAre("saved", "loaded"));
}

TEST_F(SavedOnlineTest, anAccountThatNeverSavedIsToldApartFromAFailure) {
    Player player(serve());
    EXPECT_EQ(player.load(), -1);
    const Outage outage(server);
    EXPECT_EQ(player.load(), -1);
    EXPECT_THAT(player.events, ElementsAre("nothing stored", "not loaded"));
}

TEST_F(SavedOnlineTest, anExpiredTokenCostsNoSave) {
    Player player(serve(std::chrono::seconds(0)));
    serve();
    player.play(1);
    EXPECT_FALSE(player.saveAtOnce()) << "the blocking save does not log in again, but says so";
    player.save();
    EXPECT_TRUE(player.saveAtOnce());
    EXPECT_EQ(player.load(), 1);
    EXPECT_THAT(player.events, ElementsAre("saved", "loaded"));
}

TEST_F(SavedOnlineTest, aServerThatIsAwayCostsNoProgress) {
    Player player(serve());
    player.play(1);
    player.save();
    const Outage outage(server);
    player.play(2);
    player.save();
    EXPECT_FALSE(player.saveAtOnce());
    serve();
    player.save();
    EXPECT_EQ(player.load(), 2);
    EXPECT_THAT(player.events, ElementsAre("saved", "not saved", "saved", "loaded"));
}

TEST_F(SavedOnlineTest, aServerKilledDuringASaveKeepsTheOldOrTheNewGame) {
    std::optional<ServerProcess> process(std::in_place, folder.path("server"));
    Player player(process->port);
    player.play(0);
    player.save();
    int stored = 0;
    for (int round = 1; round <= 12; ++round) {
        process->killIn(std::chrono::microseconds(round * 300));
        player.events.clear();
        player.play(round);
        player.save();
        ASSERT_EQ(player.events.size(), 1) << "one answer a save";
        const bool answered = player.events[0] == "saved";
        process.reset();
        process.emplace(folder.path("server"));
        const int found = player.load();
        EXPECT_THAT(found, AnyOf(round, answered ? round : stored));
        stored = found;
    }
}

TEST_F(SavedOnlineTest, twoDevicesPlayInTurn) {
    Player atHome(serve());
    atHome.play(1);
    atHome.save();
    Player onTheWay(server->port(), atHome);
    EXPECT_THAT(onTheWay.events, ElementsAre("from another device", "loaded"));
    EXPECT_TRUE(onTheWay.takeOver());
    onTheWay.play(2);
    onTheWay.save();
    atHome.play(9);
    atHome.save();
    EXPECT_FALSE(atHome.saveAtOnce());
    EXPECT_EQ(atHome.events.back(), "not saved") << "the game was left open";
    atHome.events.clear();
    EXPECT_EQ(atHome.load(), 2);
    EXPECT_THAT(atHome.events, ElementsAre("from another device", "loaded"));
}

TEST_F(SavedOnlineTest, aDeviceThatHasOpenedTheGameTakesItOverBeforeItSaves) {
    Player atHome(serve());
    atHome.play(1);
    atHome.save();
    EXPECT_TRUE(atHome.takeOver());
    Player onTheWay(server->port(), atHome);
    atHome.play(2);
    EXPECT_TRUE(atHome.saveAtOnce()) << "the other device may be unable to open it";
    EXPECT_FALSE(onTheWay.saveAtOnce());
    EXPECT_FALSE(onTheWay.takeOver(false)) << "it has loaded what is outdated now";
    EXPECT_TRUE(atHome.saveAtOnce());
    EXPECT_FALSE(onTheWay.takeOver());
    EXPECT_FALSE(atHome.saveAtOnce()) << "the other device could never catch up";
    EXPECT_EQ(onTheWay.load(), 2);
    EXPECT_TRUE(onTheWay.takeOver());
    EXPECT_TRUE(onTheWay.saveAtOnce());
    EXPECT_TRUE(onTheWay.takeOver(false)) << "the answer was lost the first time";
}

}
}
