#pragma once

#include "engine/events/Listener.h"
#include "engine/routines/Routine.h"

#include <QString>

namespace Quillmere {

class Localizer;
class MessagingService;
class SaveRecovery;
class Scenes;

/// Leads from the start into the game proper, once there are texts. A kingdom that cannot be opened is not saved, and
/// the start comes back to tell the player.
class BaseLoader : public Listener {
public:
    BaseLoader(Scenes& scenes, Routines& routines, const Localizer& texts, SaveRecovery& recovery,
               MessagingService& messages);

    void Load() { _routines.start(open()); }
    bool HasFailed() const { return _hasFailed; }

private:
    Routine open();
    void onSceneLoaded(const QString& name);

    Scenes& _scenes;
    RoutineOwner _routines;
    const Localizer& _texts;
    SaveRecovery& _recovery;
    /// A town or the map is there.
    bool _hasView = false;
    bool _hasFailed = false;
};

}
