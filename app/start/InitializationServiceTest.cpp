#include "app/start/InitializationService.h"

#include "app/GameProcess.h"
#include "app/GameRun.h"
#include "core/restart/RestartService.h"
#include "engine/storage/Preferences.h"
#include "engine/testing/ResultOf.h"
#include "engine/testing/TemporaryFolder.h"
#include "online/account/AuthenticationService.h"
#include "online/backend/JWTUtil.h"
#include "online/backend/SaveGameService.h"
#include "server/GameServer.h"
#include "state/saving/RemoteSaveLoadService.h"

#include <QElapsedTimer>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

/// The program on one device, up to the main scene, which is an empty one here.
class Program : public IRestartable {
public:
    explicit Program(const DataFolder& folder) : _process(*this, folder) {
        QCoreApplication::setApplicationVersion(GAME_VERSION);
        begin();
    }

    void restart() override { _restarting = true; }
    int restarts = 0;

    void frame() {
        _process.frames.run(0.01);
        QCoreApplication::processEvents(QEventLoop::AllEvents, 5);
        if (std::exchange(_restarting, false)) {
            ++restarts;
            _run.reset();
            begin();
        }
    }

    /// Goes on until the main scene is there, or the player is asked something.
    StartStatus start() {
        QElapsedTimer time;
        time.start();
        while (time.elapsed() < 20'000) {
            frame();
            if (_run->scenes().find("Base")) return StartStatus::Undefined;
            const StartStatus status = component() ? this->status() : StartStatus::LoadingConfig;
            if (status != StartStatus::LoadingConfig && status != StartStatus::Undefined) return status;
        }
        throw std::runtime_error("The start does not end.");
    }

    template<class T>
    T& get() {
        Scene* scene = _run->scenes().find("Base");
        return (scene ? scene : _run->scenes().find("Init"))->container().get<T>();
    }
    InitializationService* component() {
        Scene* scene = _run->scenes().find("Init");
        return scene ? &scene->container().get<SceneComponents>().only<InitializationService>() : nullptr;
    }

    /// The game reduced to one number.
    void play(int progress) {
        get<RemoteSaveLoadService>().Set(progress, "progress");
        EXPECT_TRUE(get<RemoteSaveLoadService>().SaveSync());
    }
    int progress() {
        const auto stored = get<RemoteSaveLoadService>().Get<int>("progress");
        return stored ? *stored : 0;
    }

private:
    StartStatus status() { return component()->property("status").value<StartStatus>(); }

    void begin() {
        _run = std::make_unique<GameRun>(_process.services);
        _run->scenes().define("Splash", look("Item {}"));
        _run->scenes().define("Init", look("InitializationService {}"));
        _run->scenes().define("Base", look("Item {}"));
        _run->scenes().load("Init", {.single = true});
    }

    QQmlComponent* look(const QByteArray& qml) {
        auto* component = new QQmlComponent(&_process.stage, &_process.stage);
        component->setData("import QtQuick\nimport Fernhallow\n" + qml, QUrl());
        return component;
    }

    GameProcess _process;
    std::unique_ptr<GameRun> _run;
    bool _restarting = false;
};

struct InitializationServiceTest : testing::Test {
    void open() {
        program.reset();
        program.emplace(folder);
    }

    TemporaryFolder folder;
    std::optional<Program> program;
};

constexpr auto started = StartStatus::Undefined;

TEST_F(InitializationServiceTest, theGameGoesOnWhereItWasLeft) {
    open();
    ASSERT_EQ(program->start(), started);
    program->play(1);
    const QString player = program->get<BackendUser>().UserId;

    open();
    ASSERT_EQ(program->start(), started);
    EXPECT_EQ(program->get<BackendUser>().UserId.get(), player);
    EXPECT_EQ(program->progress(), 1);
    program->play(2);

    program->get<RestartService>().RestartApp();
    program->frame();
    ASSERT_EQ(program->start(), started);
    EXPECT_EQ(program->progress(), 2);
}

TEST_F(InitializationServiceTest, anAccountWhoseFirstSaveNeverArrivedBeginsLikeANewOne) {
    open();
    ASSERT_EQ(program->start(), started);
    const QString player = program->get<BackendUser>().UserId;
    resultOf(startTask(program->get<AsyncProcessor>(), program->get<SaveGameService>().DeleteGame("LocalData")));

    open();
    ASSERT_EQ(program->start(), started);
    EXPECT_EQ(program->get<BackendUser>().UserId.get(), player);
    program->play(1);
}

TEST_F(InitializationServiceTest, anExpiredTokenIsRenewedUnnoticed) {
    open();
    ASSERT_EQ(program->start(), started);
    program->play(1);
    program->get<JWTUtil>().SaveUserToken("an.old.one");
    open();
    ASSERT_EQ(program->start(), started);
    EXPECT_EQ(program->progress(), 1);
}

TEST_F(InitializationServiceTest, whoIsRefusedMayBeginAnewAndHurtsNobodysGame) {
    open();
    ASSERT_EQ(program->start(), started);
    program->play(1);
    const QString player = program->get<BackendUser>().UserId, pin = *program->get<BackendUser>().CurrentPin.get();
    program->get<AuthenticationService>().SetAuthenticatedUser(player, "1", {});

    open();
    ASSERT_EQ(program->start(), StartStatus::WrongCredentials);
    program->component()->createNewAccount();
    while (!program->restarts)
        program->frame();
    ASSERT_EQ(program->start(), started);
    EXPECT_NE(program->get<BackendUser>().UserId.get(), player);
    EXPECT_EQ(program->progress(), 0);

    program->get<AuthenticationService>().SetAuthenticatedUser(player, pin, {});
    open();
    ASSERT_EQ(program->start(), started);
    EXPECT_EQ(program->progress(), 1);
}

TEST_F(InitializationServiceTest, aServerThatIsAwayCanComeBack) {
    const TemporaryFolder elsewhere;
    std::optional<GameServer> server(std::in_place, GameServer::Settings{.folder = elsewhere.path("server")});
    const quint16 port = server->port();
    server.reset();
    {
        Preferences preferences(folder);
        preferences.write("server", QStringLiteral("http://127.0.0.1:%1").arg(port));
        preferences.save();
    }
    open();
    ASSERT_EQ(program->start(), StartStatus::TryAgain);
    server.emplace(GameServer::Settings{.folder = elsewhere.path("server")});
    ASSERT_EQ(server->port(), port);
    program->component()->tryAgain();
    EXPECT_EQ(program->start(), started);
}

TEST_F(InitializationServiceTest, aStartCanBreakOffAnywhere) {
    for (int frames = 1; frames < 60; frames += 4) {
        SCOPED_TRACE(frames);
        open();
        for (int i = 0; i < frames; ++i)
            program->frame();
    }
    open();
    ASSERT_EQ(program->start(), started);
    program->play(1);
    for (int frames = 1; frames < 60; frames += 4) {
        open();
        for (int i = 0; i < frames; ++i)
            program->frame();
    }
    open();
    ASSERT_EQ(program->start(), started);
    EXPECT_EQ(program->progress(), 1);
}

}
}
