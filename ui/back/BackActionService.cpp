/*
 * Keeps the closing actions as a stack with the newest at the end of the vector; a back key press
 * takes that one off and runs it. Actions whose object is gone are dropped first, so that no press
 * is spent on them.
 */
#include "ui/back/BackActionService.h"

#include "core/blocking/BlockableService.h"
#include "core/blocking/GlobalBlockableID.h"
#include "engine/data/EnumNames.h"

#include <algorithm>

namespace Quillmere {

void BackActionService::RemoveLastestBackAction() {
    forgetVanished();
    if (!_actions.empty()) _actions.pop_back();
}

bool BackActionService::HasBackActionRegisted(const Action& action) const {
    return std::ranges::find(_actions, action) != _actions.end();
}

// Erases all equal actions at once. Finding none only logs a warning, so a second removal changes
// nothing.
void BackActionService::remove(const Action& action, const QString& owner) {
    if (std::erase(_actions, action) == 0)
        qWarning("The action %s could not be found within the back action stack.", qPrintable(owner));
}

void BackActionService::PerformBackAction() {
    forgetVanished();
    const bool isBlocked = _blockables.IsBlockableIDBlocked(enumName(GlobalBlockableID::BackAction));
    if (isBlocked || _actions.empty()) {
        // A block holds back the stack but not the default: with one window open, a blocked press
        // runs the default and leaves the window's action for later.
        if (_default && !_default->over()) (*_default)();
        return;
    }
    // The action is removed before it runs, for it may open something new.
    const Action action = _actions.back();
    _actions.pop_back();
    action();
}

void BackActionService::CheckBackActionOnKeyUp(int keyCode) {
    if (_settings.BackActionKeyCodes.contains(keyCode)) PerformBackAction();
}

void BackActionService::forgetVanished() { std::erase_if(_actions, &Action::over); }

}
