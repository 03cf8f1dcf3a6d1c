#include "state/saving/SilentSaveHandler.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "engine/frame/Frames.h"
#include "engine/input/Input.h"
#include "state/ConfigService.h"
#include "state/features/TutorialsData.h"
#include "state/saving/DataSaveHandler.h"
#include "state/saving/RemoteSaveLoadService.h"

namespace Quillmere {
namespace {

constexpr double Delay = 0.5;
/// The time between a press and its save, so that hardly anything is lost when the player then changes devices.
constexpr double AfterPress = 2;
/// How long after a press something can still happen because of it, as after an animation.
constexpr double LongestEffect = 8;

}

SilentSaveHandler::SilentSaveHandler(RemoteSaveLoadService& saves, DataSaveHandler& saver, MessagingService& messages,
                                     const ConfigService& config, const Frames& frames, Routines& routines,
                                     const Input* input)
    : _saver(saver),
      _config(config),
      _frames(frames),
      _input(input),
      _routines(routines),
      _sinceLastSave(config.MinTimeBetweenSaves()),
      _untilSave(config.MaxTimeBetweenSaves() - config.MinTimeBetweenSaves()),
      _sinceInput(LongestEffect) {
    saves.OnSavingSucceeded.add(*this, [this] {
        _sinceLastSave = 0;
        // A save that is due soon is for something that may have happened after this upload had begun.
        if (_untilSave > LongestEffect) _untilSave = _config.MaxTimeBetweenSaves();
    });
    // The player then reads that the game tries again, also after a save that others have begun.
    saver.SaveProcessFinished.add(*this, [this](bool hasArrived) {
        if (!hasArrived) saveWithin(_config.MinTimeBetweenSaves());
    });
    messages.AddListener(TutorialEvents::TutorialStepFinished, this, &SilentSaveHandler::tutorialStepFinished);
}

void SilentSaveHandler::Tick() {
    const double passed = _frames.time().seconds;
    _sinceLastSave += passed;
    _untilSave -= passed;
    _sinceInput = _input && _input->isUsed() ? 0 : _sinceInput + passed;
    if (_sinceInput < LongestEffect) saveWithin(AfterPress);
    if (_untilSave <= 0) PerformSilentSave(false);
}

void SilentSaveHandler::PerformSilentSave(bool delay) {
    if (_sinceLastSave < _config.MinTimeBetweenSaves()) return saveWithin(0);
    _sinceLastSave = 0;
    _untilSave = _config.MaxTimeBetweenSaves();
    _routines.start(save(delay));
}

void SilentSaveHandler::tutorialStepFinished(const TutorialData& tutorial) {
    if (!tutorial.TemplateID.isEmpty() && _config.TutorialIdsAfterWhichToSave().contains(tutorial.TemplateID))
        PerformSilentSave(true);
}

Routine SilentSaveHandler::save(bool delay) {
    if (delay) co_await seconds(Delay);
    const bool hasArrived = co_await _saver.SilentSave();
    if (!hasArrived) saveWithin(_config.MinTimeBetweenSaves());
}

}
