#include "ui/popups/PopupViewModel.h"

#include "engine/frame/Frames.h"
#include "engine/scene/Stage.h"
#include "ui/back/BackActionService.h"

namespace Quillmere {

namespace {

/// Seconds after which a look counts as having appeared, or vanished, if it reports nothing.
constexpr double appearedAfter = 0.5;
constexpr double vanishedAfter = 1;

}

void PopupViewModel::StartInAnimation() {
    container().get<BackActionService>().AddBackAction(this, &PopupViewModel::goBack);
    OnShow();
    _routines.emplace(stage().frames().routines()).start(appear());
}

void PopupViewModel::StartOutAnimation() {
    if (std::exchange(_closing, true)) return;
    auto& backActions = container().get<BackActionService>();
    if (backActions.HasBackActionRegisted({this, &PopupViewModel::goBack}))
        backActions.RemoveBackAction(this, &PopupViewModel::goBack);
    OnClose();
    _routines.emplace(stage().frames().routines()).start(vanishSomehow());
    setShown(false);
}

bool PopupViewModel::IsLike(const PopupViewModel& other) const {
    return typeid(*this) == typeid(other) && subject() == other.subject();
}

void PopupViewModel::finishInAnimation() {
    if (_shown && !std::exchange(_appeared, true)) OnInAnimationFinished();
}

void PopupViewModel::Destruct() {
    if (isDoomed(this)) return;
    stage().frames().destroy(object());
    OnDestruct();
}

void PopupViewModel::goBack() {
    back();
    // Some popups don't close at the first press, so they must get the next one too.
    if (!_closing) container().get<BackActionService>().AddBackAction(this, &PopupViewModel::goBack);
}

Routine PopupViewModel::appear() {
    co_await seconds(_showDelay);
    // Waits until its components have started, so that it appears complete.
    co_await nextFrame();
    setShown(true);
    co_await seconds(appearedAfter);
    finishInAnimation();
}

Routine PopupViewModel::vanishSomehow() {
    co_await seconds(vanishedAfter);
    Destruct();
}

void PopupViewModel::setShown(bool shown) {
    if (std::exchange(_shown, shown) != shown) emit shownChanged();
}

}
