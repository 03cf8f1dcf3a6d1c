#include "app/GameRun.h"

#include "core/messages/MessagingService.h"
#include "core/restart/RestartService.h"

namespace Quillmere {

GameRun::GameRun(Container& process)
    : _frames(process.get<Frames>()), _application(&process), _scenes(process.get<Stage>(), _backend) {
    _application.instance(_scenes);
    _application.single<MessagingService>();
    _application.single<AsyncProcessor>().eager();
    _application.single<RestartService>();

    _scenes.define("Splash", "app/splash/SplashScene.qml");
    _scenes.define("Init", "app/InitScene.qml");

    _frames.add(_application);
    _frames.add(_backend);
    _scenes.load("Splash");
}

GameRun::~GameRun() {
    _scenes.unloadAll();
    for (Container* container : {&_backend, &_application}) {
        _frames.remove(*container);
        container->dispose();
    }
}

}
