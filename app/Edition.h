#pragma once

#include "engine/time/Clock.h"

namespace Quillmere {

class Container;

/// The services that a program adds to the game or replaces in it. Each function is called after the game has filled
/// that container. The player's program uses this base, which changes nothing.
class Edition {
public:
    virtual ~Edition() = default;

    static Edition& forPlayers() {
        static Edition edition;
        return edition;
    }

    /// Whether the server of this program also serves the rows that only the developer's pages call.
    virtual bool hasDevelopersServer() const { return false; }

    /// The clock of both the game and its own server, which reads it on another thread.
    virtual Clock& clock() { return _clock; }

    /// Called with the container of services that outlive a restart of the game.
    virtual void installProcess(Container& /*process*/) const {}
    /// Called with the containers of services that exist from the splash screen to the next restart.
    virtual void installRun(Container& /*application*/, Container& /*backend*/) const {}
    /// Called with the container of services that exist while the kingdom is loaded.
    virtual void installBase(Container& /*game*/) const {}

private:
    SystemClock _clock;
};

}
