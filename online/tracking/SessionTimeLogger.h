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
    /// A game that ends while it is paused says "pausing" a second time.
    bool _inSession = false;
};

}
