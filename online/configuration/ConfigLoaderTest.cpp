/*
 * Plays loads against a scripted backend and compares the events, downloads and stored files with
 * what is expected. The fixture writes each event of its loader into the story, and load() returns
 * the story of one run. Tests change the records, the document or the broken flag between runs,
 * while the folder stays the same, so later runs start from what earlier ones stored. Two tests
 * leave the loader out and check the version rule and the addresses directly.
 */
#include "online/configuration/ConfigLoader.h"

#include "core/configuration/ConfigRepository.h"
#include "core/templates/WorldTemplates.h"
#include "engine/data/GeneralForm.h"
#include "engine/device/Device.h"
#include "engine/frame/Frames.h"
#include "engine/network/HttpClient.h"
#include "engine/storage/Preferences.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/ManualClock.h"
#include "engine/testing/ResultOf.h"
#include "engine/testing/TemporaryFolder.h"
#include "online/configuration/ConfigLoadService.h"
#include "online/configuration/ConfigVersionChecker.h"
#include "online/testing/ScriptedConfigurations.h"
#include "server/GameServer.h"
#include "state/ConfigService.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;

struct ConfigLoaderTest : testing::Test, Listener {
    ConfigLoaderTest() {
        loader.OnVersion.add(*this, [this](const Version& version) { tell("version " + version.ToString()); });
        loader.OnUpgradeNeeded.add(*this, [this] { tell("upgrade"); });
        loader.OnError.add(*this, [this](int) { tell("error"); });
        loader.OnLoadFinished.add(
            *this, [this](const Config& config) { tell("finished with " + config.configVersion.ToString()); });
    }
    void tell(const QString& event) { story.push_back(event.toStdString()); }

    std::vector<std::string> load() {
        story.clear();
        backend.downloads.clear();
        bool done = false;
        // The references are parameters, not captures, because a coroutine keeps its parameters in
        // its own frame, while captures stay in the lambda object.
        const auto run = [](ConfigLoader& loader, bool& done) -> Routine {
            co_await loader.Load();
            done = true;
        };
        frames.routines().start(run(loader, done));
        // A load that is not done after 20 frames fails the test instead of hanging it.
        for (int i = 0; i < 20 && !done; ++i)
            frames.run(0.01);
        EXPECT_TRUE(done);
        return story;
    }

    CapturedLog log;
    ManualClock clock;
    Frames frames{clock};
    TemporaryFolder folder;
    HttpClient http;
    Preferences preferences{folder};
    Device device{preferences};
    TallowbyConfig identity;
    TallowbyBackend::Settings settings{"http://config.example"};
    ScriptedConfigurations backend{http, clock, device, identity, settings};
    Version game{1, 3, 5};
    ConfigLoadService service{backend, &game};
    ConfigRepository repository{folder};
    WorldTemplates world = WorldTemplates::read();
    // Members are built in the order of their declaration, so the service, backend, repository and
    // world that the loader refers to must stand above it.
    ConfigLoader loader{service, backend, repository, world};
    std::vector<std::string> story;
};

TEST_F(ConfigLoaderTest, takesTheNewestVersionThatTheGameCanUseAndKeepsIt) {
    backend.offer("1.2.0");
    backend.offer("1.4.0");
    backend.offer("1.3.0");
    // Inactive, so it must not win, although it is the highest of these versions that game 1.3.5
    // could use.
    backend.offer("1.3.4", false);
    EXPECT_THAT(load(), ElementsAre("version 1.3.0", "finished with 1.3.0"));
    EXPECT_THAT(backend.downloads, ElementsAre("1.3.0"));
    EXPECT_EQ(repository.MaxConfigVersion, (Version{1, 3, 0}));

    EXPECT_THAT(load(), ElementsAre("version 1.3.0", "finished with 1.3.0"));
    EXPECT_THAT(backend.downloads, ElementsAre());
    // Now a stored version exists, so the maximum is taken over all active versions, 1.4.0
    // included.
    EXPECT_EQ(repository.MaxConfigVersion, (Version{1, 4, 0}));

    // Index 2 is 1.3.0, the third offer. The stored copy then no longer counts as active, and
    // 1.2.0 is the highest usable version left.
    backend.records.removeAt(2);
    EXPECT_THAT(load(), ElementsAre("version 1.2.0", "finished with 1.2.0"));
}

TEST_F(ConfigLoaderTest, asksForANewerGameInsteadOfDownloading) {
    backend.offer("1.5.0");
    backend.offer("1.4.0");
    // Both versions need a newer game, so the lower one is chosen and announced before the upgrade
    // event.
    EXPECT_THAT(load(), ElementsAre("version 1.4.0", "upgrade"));
    EXPECT_THAT(backend.downloads, ElementsAre());
    EXPECT_FALSE(loader.IsConfigLoaded());
}

TEST_F(ConfigLoaderTest, endsWithAnErrorAndKeepsWhatItHas) {
    // With no active version, find() throws before it announces one.
    EXPECT_THAT(load(), ElementsAre("error"));
    backend.offer("1.3.0");
    load();

    backend.offer("1.3.1");
    // Not JSON, JSON without content, and nothing at all: each fails after the choice, so the
    // version event still comes, but before Save(), so 1.3.0 stays stored.
    for (const QByteArray& document : {QByteArray("<html>"), QByteArray("{}"), QByteArray("")}) {
        backend.document = document;
        EXPECT_THAT(load(), ElementsAre("version 1.3.1", "error"));
        EXPECT_EQ(repository.Load().configVersion, (Version{1, 3, 0}));
    }
    backend.broken = true;
    // A stored file makes the meta request the first one, so its failure ends the load before a
    // version is chosen.
    EXPECT_THAT(load(), ElementsAre("error"));
    EXPECT_THAT(log.lines, Contains("error: MetaInfo Error: The line is cut."));
}

TEST_F(ConfigLoaderTest, endsWithAnErrorWhenTheVersionsAreUnreadable) {
    // No file is stored yet, so the version list is the first thing asked for.
    backend.records << "<html>";
    EXPECT_THAT(load(), ElementsAre("error"));
    EXPECT_THAT(log.lines, Contains(HasSubstr("error: Version Error")));
}

TEST_F(ConfigLoaderTest, loadsAfreshWhatIsDamagedOnTheDevice) {
    backend.offer("1.3.0");
    folder.write(repository.FileName(), "moth-eaten");
    EXPECT_THAT(load(), ElementsAre("version 1.3.0", "finished with 1.3.0"));
    EXPECT_THAT(log.lines, Contains(HasSubstr("Corrupt Repository File - Load Fresh")));
}

TEST_F(ConfigLoaderTest, tellsWhetherTheGameStillRunsWithTheVersionToUse) {
    const ConfigService config([this] { return repository.Load(); });
    const ConfigVersionChecker checker(config, service);
    backend.offer("1.3.0");
    load();

    const auto isCurrent = [&] {
        RoutineOwner owner(frames.routines());
        const Task<bool> answer = startTask(owner, checker.IsCurrent());
        for (int i = 0; i < 10; ++i)
            frames.run(0.01);
        return resultOf(answer);
    };
    EXPECT_TRUE(isCurrent());
    backend.broken = true;
    EXPECT_TRUE(isCurrent());
    backend.broken = false;
    backend.offer("1.4.0");
    // 1.4.0 needs a newer game, so 1.3.0 remains the choice; 1.3.1 below does not, and replaces
    // it.
    EXPECT_TRUE(isCurrent());
    backend.offer("1.3.1");
    EXPECT_FALSE(isCurrent());
    backend.records = {};
    // The used version has no record any more, which gives false before the empty list could throw
    // and turn the answer into true.
    EXPECT_FALSE(isCurrent());
}

TEST_F(ConfigLoaderTest, understandsTheServerThatTheGameBringsAlong) {
    const GameServer server({.folder = folder.path("server")});
    settings.liveUrl = QStringLiteral("http://127.0.0.1:%1").arg(server.port());
    TallowbyBackend realBackend(http, clock, device, identity, settings);
    const Version ours = Version::FromString(GAME_VERSION);
    const ConfigLoadService realService(realBackend, &ours);
    ConfigLoader realLoader(realService, realBackend, repository, world);
    RoutineOwner owner(frames.routines());
    // The first round downloads the configuration, the second starts from the stored file.
    for (int start = 0; start < 2; ++start)
        EXPECT_TRUE(resultOf(startTask(owner, realLoader.Load())));
    EXPECT_EQ(repository.Load().backendConfig.liveConfig->serverPort, server.port());
}

TEST_F(ConfigLoaderTest, onlyAnotherMajorOrMinorVersionNeedsANewerGame) {
    // A higher patch number alone asks for no update, and the major number outweighs the minor
    // one, as in 1.9 against 2.0.
    const struct {
        Version game, config;
        bool needed;
    } cases[] = {
        {{1, 4, 0}, {1, 5, 0}, true},
        {{1, 5, 0}, {1, 5, 7}, false},
        {{2, 0, 0}, {1, 5, 0}, false},
        {{1, 9, 0}, {2, 0, 0}, true},
    };
    for (const auto& [game, config, needed] : cases)
        EXPECT_EQ(ConfigLoadService::NeedsGameUpdate(game, config), needed)
            << qPrintable(game.ToString()) << " " << qPrintable(config.ToString());
}

TEST_F(ConfigLoaderTest, asksWhereTheConfigurationServiceListens) {
    // Set after the backend was built, so the backend has to read the key when it builds an
    // address.
    identity.apiKey = "KEY";
    clock.start = QDateTime({2019, 5, 7}, {13, 40}, Qt::UTC);
    // Month, day and hour carry no leading zero, and minutes are dropped: 13:40 on 7 May 2019
    // gives 201957-13.
    EXPECT_EQ(backend.GetVersionsUrl(), "http://config.example/api/project/KEY/versions$201957-13");
    clock.start = QDateTime({2020, 1, 1}, {0, 10}, Qt::UTC);
    EXPECT_TRUE(backend.GetVersionsUrl().endsWith("/versions$202011-0"));
    EXPECT_EQ(backend.GetConfigUrl({1, 4, 2}), "http://config.example/api/project/KEY/config/Config/1.4.2");
    EXPECT_EQ(backend.GetMetaUrl({1, 4, 2}), "http://config.example/api/project/get/KEY/config/1.4.2/meta");
}

}
}
