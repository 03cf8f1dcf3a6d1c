#include "state/saving/SilentSaveHandler.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "engine/frame/Frames.h"
#include "state/ConfigService.h"
#include "state/features/TutorialsData.h"
#include "state/saving/DataSaveHandler.h"
#include "state/saving/RemoteSaveLoadService.h"

namespace Quillmere {
namespace {

constexpr double Delay = 0.5;

}

SilentSaveHandler::SilentSaveHandler(RemoteSaveLoadService& saves, DataSaveHandler& saver, MessagingService& messager,
                                     const ConfigService& config, const Frames& frames, Routines& routines)
    : _saver(saver),
      _config(config),
      _frames(frames),
      _routines(routines),
      _sinceLastSave(config.MinTimeBetweenSaves()) {
    saves.OnSavingSucceeded.add(*this, [this] { _sinceLastSave = 0; });
    saves.OnSavingFailed.add(*this, [this](const RequestError&) { saveAgainSoon(); });
    messager.AddListener(TutorialEvents::TutorialStepFinished, this, &SilentSaveHandler::tutorialStepFinished);
}

void SilentSaveHandler::Tick() {
    _sinceLastSave += _frames.time().seconds;
    if (_sinceLastSave >= longestTime()) PerformSilentSave(false);
}

void SilentSaveHandler::PerformSilentSave(bool delay) {
    if (_sinceLastSave < _config.MinTimeBetweenSaves()) return;
    _sinceLastSave = 0;
    _routines.start(save(delay));
}

void SilentSaveHandler::tutorialStepFinished(const TutorialData& tutorial) {
    if (!tutorial.TemplateID.isEmpty() && _config.TutorialIdsAfterWhichToSave().contains(tutorial.TemplateID))
        PerformSilentSave(true);
}

Routine SilentSaveHandler::save(bool delay) {
    if (delay) co_await seconds(Delay);
    const bool hasArrived = co_await _saver.SilentSave();
    if (!hasArrived) saveAgainSoon();
}

/// Schedules the next attempt after the shortest time between two saves.
void SilentSaveHandler::saveAgainSoon() {
    _sinceLastSave = std::max(_sinceLastSave, longestTime() - _config.MinTimeBetweenSaves());
}

double SilentSaveHandler::longestTime() const {
    return std::max(_config.MinTimeBetweenSaves(), _config.MaxTimeBetweenSaves());
}

}
