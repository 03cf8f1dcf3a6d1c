#include "app/Game.h"

namespace Quillmere {

Game::Game() {
    _application.instance(_clock).as<Clock>();
    _application.instance(_frames);
    _application.instance(_frames.routines());
    _application.instance(_frames.tweens());
    _application.instance(_lifecycle);
    _application.instance(_stage);
    _application.instance(_scenes);
    _application.single<AsyncProcessor>();
    _frames.add(_application);

    _lifecycle.follow(_window);
    _lifecycle.paused.add(*this, [this] { _window.setPaused(true); });
    _lifecycle.resumed.add(*this, [this] { _window.setPaused(false); });

    _scenes.define("Splash", "app/splash/SplashScene.qml");
    _scenes.define("Init", "app/InitScene.qml");
    _scenes.load("Splash");

    _window.setTitle("Fernhallow");
    _window.setColor("#b5d98c");
    _window.resize(1280, 720);
    _window.show();
}

Game::~Game() { _lifecycle.quit(); }

}
