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

/// Saves without a word every now and then, and soon after what players would hate to lose.
class SilentSaveHandler : public Listener {
public:
    SilentSaveHandler(RemoteSaveLoadService& saves, DataSaveHandler& saver, MessagingService& messager,
                      const ConfigService& config, const Frames& frames, Routines& routines);

    void Tick();
    /// Does nothing when the last save was a moment ago. With a delay, the game first finishes what it is about to do.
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
