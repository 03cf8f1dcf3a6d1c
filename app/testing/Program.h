#pragma once

#include "app/GameProcess.h"
#include "app/GameRun.h"
#include "app/start/InitializationService.h"
#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "core/restart/RestartService.h"
#include "engine/testing/ResultOf.h"
#include "state/saving/RemoteSaveLoadService.h"

#include <QElapsedTimer>
#include <gtest/gtest.h>

namespace Quillmere {

/// The program on one device, up to the main scene, which is an empty one here.
class Program : public IRestartable {
public:
    explicit Program(const DataFolder& folder, Edition& edition = Edition::forPlayers())
        : _process(*this, folder, edition) {
        QCoreApplication::setApplicationVersion(GAME_VERSION);
        begin();
    }

    void restart() override { _restarting = true; }
    int restarts = 0;
    /// Whether the main scene opens a view.
    bool isKingdomSound = true;

    void frame() {
        _process.frames.run(0.01);
        QCoreApplication::processEvents(QEventLoop::AllEvents, 5);
        if (std::exchange(_restarting, false)) {
            ++restarts;
            _run.reset();
            begin();
        }
    }

    /// Runs until the main scene has loaded, or a status screen asks the player something.
    StartStatus start() {
        QElapsedTimer time;
        time.start();
        while (time.elapsed() < 60'000) {
            frame();
            if (_run->scenes().find("Base")) {
                if (isKingdomSound) get<MessagingService>().Broadcast(GeneralEvents::SceneLoaded, QString("TownView"));
                return StartStatus::Undefined;
            }
            const StartStatus status = component() ? this->status() : StartStatus::LoadingConfig;
            if (status != StartStatus::LoadingConfig && status != StartStatus::Undefined) return status;
        }
        throw std::runtime_error("The start does not end.");
    }

    /// Returns false when the condition does not become true in time.
    bool runUntil(const std::function<bool()>& condition) {
        QElapsedTimer time;
        time.start();
        while (!condition() && time.elapsed() < 60'000)
            frame();
        return condition();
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
    StartStatus status() { return component()->property("status").value<StartStatus>(); }

    /// Plays and saves the game, whose progress is a single number here.
    void play(int progress) {
        EXPECT_EQ(resultOf(startTask(get<AsyncProcessor>(), get<RemoteSaveLoadService>().TakeOver(true))),
                  TakeOverOutcome::Done);
        get<RemoteSaveLoadService>().Set(progress, "progress");
        EXPECT_TRUE(get<RemoteSaveLoadService>().SaveSync());
    }
    int progress() {
        const auto stored = get<RemoteSaveLoadService>().Get<int>("progress");
        return stored ? *stored : 0;
    }

private:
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

}
