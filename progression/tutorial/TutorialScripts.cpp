#include "progression/tutorial/TutorialScripts.h"

#include "engine/events/Guard.h"
#include "engine/window/Lifecycle.h"
#include "progression/tutorial/TutorialViewModel.h"

namespace Quillmere {
namespace {

const std::map<QString, Event<> TutorialViewModel::*> moments{
    {"FirstInvoke", &TutorialViewModel::OnFirstInvoke},
    {"DisplayStart", &TutorialViewModel::OnDisplayStart},
    {"FirstDisplay", &TutorialViewModel::OnFirstDisplay},
    {"HideStart", &TutorialViewModel::OnHideStart},
    {"DestructStart", &TutorialViewModel::OnDestructStart},
    {"Closing", &TutorialViewModel::OnClosing},
    {"Solved", &TutorialViewModel::OnSolved},
};

struct Cue {
    QString At;
    double After = 0;
    QString Do;
    DESCRIBE(At, After, Do)
};

}

TutorialScripts::TutorialScripts(Container& game, const TutorialActionKinds& kinds, Routines& routines,
                                 Lifecycle& lifecycle)
    : _game(game), _kinds(kinds), _routines(routines) {
    lifecycle.pausing.add(this, &TutorialScripts::finish);
}

void TutorialScripts::follow(TutorialViewModel& step, const Json::List& script) {
    if (!step.ApplyTutorialEffects()) return;
    for (const Json& entry : script) {
        const JsonReader from(entry);
        Cue cue;
        dataType<Cue>().read(&cue, from);
        const auto moment = moments.find(cue.At);
        if (moment == moments.end()) from.fail("a step has no moment called \"" + cue.At + "\".");
        (step.*moment->second).add(*this, [this, delay = cue.After, action = Action(_kinds.make(cue.Do, _game, from))] {
            _routines.start(play(delay, _toCome.insert(_toCome.end(), action)));
        });
    }
}

Routine TutorialScripts::play(double delay, std::list<Action>::iterator action) {
    if (delay > 0) co_await seconds(delay);
    const Action due = std::move(*action);
    _toCome.erase(action);
    guarded([&] { due->act(); });
}

void TutorialScripts::finish() {
    _routines.stopAll();
    for (const Action& action : std::exchange(_toCome, {}))
        if (!action->isShow()) guarded([&] { action->act(); });
}

}
