#pragma once

#include "engine/events/Listener.h"

namespace Quillmere {

class KingdomDataRepository;
class Lifecycle;
class TimeSyncService;
struct UserData;

/// Adds the time in which the game was in front to the player's record, before the save at each pause and at the end.
class SessionTimeLogger : public Listener {
public:
    SessionTimeLogger(KingdomDataRepository& kingdom, Lifecycle& lifecycle, const TimeSyncService& time);

private:
    void beginSession();
    void endSession();

    UserData& _user;
    const TimeSyncService& _time;
    /// A game that ends while it is paused says "pausing" a second time.
    bool _inSession = false;
};

}
