#pragma once

#include "engine/events/Event.h"
#include "engine/routines/Routine.h"

namespace Quillmere {

class ConfigService;
class DataSaveHandler;
class Frames;
class Input;
class MessagingService;
class RemoteSaveLoadService;
class TutorialData;

/// Saves in the background: every few seconds while somebody plays, for then something may have been spent, at longer
/// intervals while the towns only earn, and shortly after rewards and important steps of the tutorial.
class SilentSaveHandler : public Listener {
public:
    SilentSaveHandler(RemoteSaveLoadService& saves, DataSaveHandler& saver, MessagingService& messages,
                      const ConfigService& config, const Frames& frames, Routines& routines, const Input* input);

    void Tick();
    /// When the last save was a moment ago, this one follows as soon as the shortest time between two saves has passed.
    /// With a delay, the save starts half a second later, so that the game can first finish the current action.
    void PerformSilentSave(bool delay);

private:
    void tutorialStepFinished(const TutorialData& tutorial);
    Routine save(bool delay);
    void saveWithin(double seconds) { _untilSave = std::min(_untilSave, seconds); }

    DataSaveHandler& _saver;
    const ConfigService& _config;
    const Frames& _frames;
    const Input* _input;
    RoutineOwner _routines;
    double _sinceLastSave;
    double _untilSave;
    double _sinceInput;
};

}
