#pragma once

#include "engine/time/Clock.h"

namespace Quillmere {

class Container;

/// What a program adds to the game or replaces in it. Each operation runs after the game has filled that container.
/// The player's program uses this base, which changes nothing.
class Edition {
public:
    virtual ~Edition() = default;

    static Edition& forPlayers() {
        static Edition edition;
        return edition;
    }

    /// Whether the server of this program also serves the rows that only the developer's pages call.
    virtual bool hasDevelopersServer() const { return false; }

    /// The game and its own server both read it, the server on a thread of its own.
    virtual Clock& clock() { return _clock; }

    /// What outlives a restart.
    virtual void installProcess(Container& /*process*/) const {}
    /// What lives from the splash screen to the next restart.
    virtual void installRun(Container& /*application*/, Container& /*backend*/) const {}
    /// What lives while the game proper is loaded.
    virtual void installBase(Container& /*game*/) const {}

private:
    SystemClock _clock;
};

}
