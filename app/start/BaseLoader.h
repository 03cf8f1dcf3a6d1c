#pragma once

#include "engine/events/Listener.h"
#include "engine/routines/Routine.h"

#include <QString>

namespace Quillmere {

class Localizer;
class MessagingService;
class SaveRecovery;
class Scenes;

/// Loads the main scene after the start, once the texts have loaded. A kingdom that cannot be opened is not saved, and
/// the start's scene returns with a message.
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
    /// Whether the view of a town or of the map has loaded.
    bool _hasView = false;
    bool _hasFailed = false;
};

}
