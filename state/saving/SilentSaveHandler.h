#pragma once

#include "engine/events/Event.h"
#include "engine/routines/Routine.h"

namespace Quillmere {

class ConfigService;
class DataSaveHandler;
class Frames;
class MessagingService;
class RemoteSaveLoadService;
class TutorialData;

/// Saves in the background at regular intervals, and shortly after important steps of the tutorial.
class SilentSaveHandler : public Listener {
public:
    SilentSaveHandler(RemoteSaveLoadService& saves, DataSaveHandler& saver, MessagingService& messager,
                      const ConfigService& config, const Frames& frames, Routines& routines);

    void Tick();
    /// Does nothing when the last save was a moment ago. With a delay, the save starts half a second later, so that the
    /// game can first finish the current action.
    void PerformSilentSave(bool delay);

private:
    void tutorialStepFinished(const TutorialData& tutorial);
    Routine save(bool delay);
    void saveAgainSoon();
    double longestTime() const;

    DataSaveHandler& _saver;
    const ConfigService& _config;
    const Frames& _frames;
    RoutineOwner _routines;
    double _sinceLastSave;
};

}
