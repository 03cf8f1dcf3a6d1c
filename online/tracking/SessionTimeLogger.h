#pragma once

#include "engine/events/Listener.h"

namespace Quillmere {

class KingdomDataRepository;
class Lifecycle;
struct UserData;

/// Adds the time in which the game was in front to the player's record, before the save at each pause and at the end.
class SessionTimeLogger : public Listener {
public:
    SessionTimeLogger(KingdomDataRepository& kingdom, Lifecycle& lifecycle);

private:
    void beginSession();
    void endSession();

    UserData& _user;
    /// Whether a session is running. A game that ends while it is paused raises `pausing` a second time, which must not
    /// count.
    bool _inSession = false;
};

}
