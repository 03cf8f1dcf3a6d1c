#include "progression/tutorial/TutorialViewModel.h"

#include "core/templates/TutorialTemplates.h"
#include "engine/scene/Stage.h"
#include "progression/tutorial/TutorialScripts.h"

namespace Quillmere {

void TutorialFactory::Create(const ConstructionData& step) const {
    const QString look = step.TutorialData->Template->ViewArchetype + ".qml";
    create<TutorialViewModel>(_game, look, _place.get(), ConstructionData(step));
}

void TutorialViewModel::Construct(const TutorialFactory::ConstructionData& step, TutorialService& tutorials,
                                  const TutorialPartKinds& kinds, TutorialScripts& scripts) {
    _tutorials = &tutorials;
    _step = step.TutorialData;
    _display = step.Display;
    _textKey = _step->Template->TextLocalisationKey;
    emit textKeyChanged();
    makeParts(kinds, scripts);
    if (!_step->InvokedBefore) OnFirstInvoke();
}

void TutorialViewModel::makeParts(const TutorialPartKinds& kinds, TutorialScripts& scripts) {
    for (const auto& [name, settings] : _step->Template->Components) {
        if (const auto* script = std::get_if<Json::List>(&settings.value)) {
            scripts.follow(*this, *script);
        } else {
            _parts.push_back(kinds.make(name, container(), JsonReader(settings)));
            _parts.back()->begin(*this);
        }
    }
}

void TutorialViewModel::started() {
    _step->Active.observe(this, &TutorialViewModel::followActive);
    _step->Solved.observe(this, &TutorialViewModel::followSolved);
    if (!_step->Solved || !_display.CloseOnSolved) return followActive();
    _step->InvokedBefore = true;
    hideAndDestroy();
}

void TutorialViewModel::tornDown() {
    for (const auto& part : _parts)
        part->end();
}

void TutorialViewModel::followActive() {
    if (_leaving) return;
    _step->Active ? display() : hide();
}

void TutorialViewModel::followSolved() {
    if (!_step->Solved) return;
    OnSolved();
    if (_display.CloseOnSolved) hideAndDestroy();
}

void TutorialViewModel::display() {
    _change.stop();
    OnDisplayStart();
    const bool isFirst = !_step->InvokedBefore;
    const double delay = _step->Template->TimeTillDisplay;
    if (isFirst && delay > 0 && !_display.ShowInstantly)
        _change = start(displayLater(delay));
    else
        finishDisplay(isFirst);
    _step->InvokedBefore = true;
}

Routine TutorialViewModel::displayLater(double delay) {
    co_await seconds(delay);
    finishDisplay(false);
}

void TutorialViewModel::finishDisplay(bool isFirst) {
    setDisplayed(true);
    OnDisplay();
    if (isFirst) OnFirstDisplay();
}

void TutorialViewModel::hide() {
    _change.stop();
    setDisplayed(false);
    OnHideStart();
    _change = start(hideLater(_step->Template->TimeTillDistroyAfterHideCommand));
}

Routine TutorialViewModel::hideLater(double delay) {
    if (delay > 0) co_await seconds(delay);
    OnHide();
}

void TutorialViewModel::hideAndDestroy() {
    if (std::exchange(_leaving, true)) return;
    _change.stop();
    setDisplayed(false);
    OnHideStart();
    OnDestructStart();
    const double delay = _step->Template->TimeTillDistroyAfterHideCommand;
    const bool isOnTop = _step->Active;
    // The step below appears while this one vanishes.
    _tutorials->RemoveTutorial(_step);
    if (delay > 0 && isOnTop)
        start(destroyLater(delay));
    else
        destroy();
}

Routine TutorialViewModel::destroyLater(double delay) {
    co_await seconds(delay);
    destroy();
}

void TutorialViewModel::destroy() {
    OnHide();
    stage().frames().destroy(object());
}

void TutorialViewModel::closePopup() {
    if (std::exchange(_closed, true)) return;
    _tutorials->SolveTutorial(_step);
    if (!_display.CloseOnSolved) hideAndDestroy();
    OnClosing();
}

void TutorialViewModel::setDisplayed(bool displayed) {
    if (std::exchange(_displayed, displayed) != displayed) emit displayedChanged();
}

}
