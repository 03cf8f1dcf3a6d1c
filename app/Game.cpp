#include "app/Game.h"

#include "engine/random/Random.h"

#include "engine/device/Device.h"
#include "engine/device/NetworkState.h"
#include "engine/device/ScreenSleep.h"
#include "engine/network/HttpClient.h"
#include "engine/platform/GameServices.h"
#include "engine/storage/Preferences.h"
#include "server/ServerInUse.h"

#include <QTimer>

namespace Quillmere {

Game::Game() {
    _process.instance(_clock).as<Clock>();
    _process.instance(_frames);
    _process.instance(_frames.routines());
    _process.instance(_frames.tweens());
    _process.value(Random());
    _process.instance(_lifecycle);
    _process.instance(_stage);
    _process.instance(_input);
    _process.instance(_screen);
    _process.instance(_window.pace());
    _process.single<ScreenSleep>();
    _process.instance<IRestartable>(*this);
    installDevice();

    _lifecycle.follow(_window);
    _lifecycle.paused.add(*this, [this] { _window.setPaused(true); });
    _lifecycle.resumed.add(*this, [this] { _window.setPaused(false); });

    _input.follow(_window);
    _frames.inputNeeded.add(*this, [this] { _screen.measure(_window); });

    _run = std::make_unique<GameRun>(_process);

    _window.setTitle("Fernhallow");
    _window.setColor("#b5d98c");
    _window.resize(1280, 720);
    _window.show();
}

Game::~Game() { _lifecycle.quit(); }

bool Game::isPlaying() const { return _run && _run->isPlaying(); }

void Game::installDevice() {
    _process.value(DataFolder());
    _process.single<Preferences>();
    // Made first and so ended last: the last save still goes there.
    _process.single<ServerInUse>();
    _process.get<ServerInUse>();
    _process.single<Vault>();
    _process.single<ProtectedPreferences>();
    _process.single<Device>();
    _process.single<NetworkState>();
    _process.single<GameServices>();
    _process.single<HttpClient>();
}

void Game::restart() {
    if (std::exchange(_restarting, true)) return;
    // Whoever asks stands on what goes.
    QTimer::singleShot(0, &_window, [this] {
        _run.reset();
        _restarting = false;
        _run = std::make_unique<GameRun>(_process);
    });
}

}
