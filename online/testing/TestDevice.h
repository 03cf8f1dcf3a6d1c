/*
 * Builds a device in two layers. The outer container holds what outlasts a restart, such as the
 * folder, the preferences and the HTTP client; the inner one holds the backend services and is
 * built anew by start. Tests fetch services with get and wait for their routines with run.
 */
#pragma once

#include "engine/container/Container.h"
#include "engine/device/Device.h"
#include "engine/frame/Frames.h"
#include "engine/network/HttpClient.h"
#include "engine/platform/GameServices.h"
#include "engine/storage/Preferences.h"
#include "engine/testing/ResultOf.h"
#include "engine/testing/TemporaryFolder.h"
#include "online/BackendInstaller.h"
#include "online/backend/RequestHandler.h"

namespace Quillmere {

/// A device with the game's backend services.
class TestDevice {
public:
    explicit TestDevice(int port) {
        _process.instance<DataFolder>(folder);
        _process.instance(_vault);
        _process.instance(_preferences);
        _process.instance(_protectedPreferences);
        _process.instance(_device);
        _process.instance(_http);
        _process.instance(_platform);
        _process.instance(_frames.routines());
        start(port);
    }

    /// Restarts the game with the data that is stored on the device.
    void start(int port) {
        // The old services are destroyed before the new ones are built, so the two never work on
        // the same stored data at once. References to the old services must not be used after
        // this.
        _container.reset();
        _container = std::make_unique<Container>(&_process);
        installBackend(*_container);
        _container->prepare();
        _container->initialise();
        // The new container has a new request handler, so the port has to be given at every start.
        get<RequestHandler>().InitializeServer("http://127.0.0.1", port);
    }

    template<class T>
    T& get() {
        return _container->get<T>();
    }

    /// Lets the routine run to its end, and gives its value or throws its error.
    template<class T>
    typename Task<T>::Value run(Async<T> routine) {
        // The routine belongs to this device's own owner, not to the container, and the call
        // blocks until it has a result.
        return resultOf(startTask(_routines, std::move(routine)));
    }

    // Members are built in this order and destroyed in reverse. The folder comes before the vault
    // and the preferences that use it, the clock before the frames, and the container of the
    // services last, so that it goes first.
    TemporaryFolder folder;

private:
    SystemClock _clock;
    Frames _frames{_clock};
    RoutineOwner _routines{_frames.routines()};
    Vault _vault{folder};
    Preferences _preferences{folder};
    ProtectedPreferences _protectedPreferences{folder, _vault};
    Device _device{_preferences};
    HttpClient _http;
    GameServices _platform;
    Container _process;
    std::unique_ptr<Container> _container;
};

}
