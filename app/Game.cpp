#include "app/Game.h"

#include "engine/storage/Preferences.h"

#include <QIcon>
#include <QTimer>

namespace Quillmere {

Game::Game(Edition& edition)
    : _process(*this, DataFolder(), edition), _place(_window, _process.services.get<Preferences>()) {
    _process.lifecycle.follow(_window);
    _process.lifecycle.paused.add(*this, [this] { _window.setPaused(true); });
    _process.lifecycle.resumed.add(*this, [this] { _window.setPaused(false); });

    _process.input.follow(_window);
    _process.frames.inputNeeded.add(*this, [this] { _process.screen.measure(_window); });

    _run = std::make_unique<GameRun>(_process.services);

    _window.setTitle("Fernhallow");
    _window.setIcon(QIcon(":/Fernhallow/content/icons/fernhallow.svg"));
    _window.setColor("#b5d98c");
    _place.show();
}

Game::~Game() {
    _process.lifecycle.quit();
    // The window is hidden first, for nothing may be drawn while the game is destroyed.
    _window.hide();
}

bool Game::isPlaying() const { return _run && _run->isPlaying(); }

void Game::restart() {
    if (std::exchange(_restarting, true)) return;
    // The caller belongs to the run that is destroyed here, so the restart must wait until it has returned.
    QTimer::singleShot(0, &_window, [this] {
        _run.reset();
        _restarting = false;
        _run = std::make_unique<GameRun>(_process.services);
    });
}

}
