/*
 * Keeps a flag that says whether the town has risen above the level of its last bonus, and opens
 * the popup for that bonus. Once the unlock condition is met, a change of either level leads to
 * check(), which works out the flag anew.
 */
#include "rewards/levelup/LevelUpNotification.h"

#include "core/conditions/UnlockConditionsTemplateRepository.h"
#include "state/TownData.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

void LevelUpNotification::Construct(TownData& town, const UnlockConditionsTemplateRepository& gates,
                                    PopupCreationService& popups, PopupHandler& popupHandler) {
    _town = &town;
    _gates = &gates;
    _popups = &popups;
    _popupHandler = &popupHandler;
}

void LevelUpNotification::started() {
    _gate = _gates->whenOpen(UnlockConditionType::LevelUpBoniCondition, [this] {
        _town->addObserver(TownData::ObservableOptions::TownLevel, this, &LevelUpNotification::check);
        _town->LevelUpBonusData->addObserver(TownLevelUpBonusData::ObservableOptions::LevelOfLastBonus, this,
                                             &LevelUpNotification::check);
        check();
    });
}

void LevelUpNotification::check() {
    auto& last = _town->LevelUpBonusData->LevelOfLastBonus;
    // After a reset the mark follows the town down: from 8 to 1, for example, so that level 2
    // counts as new.
    if (_town->Level < last) last = _town->Level.get();
    _pending = last < _town->Level;
    // Emitted even when the flag stays the same, as when a further level adds to a pending bonus.
    emit pendingChanged();
}

void LevelUpNotification::activate() { _popupHandler->RequestDisplayPopup(_popups->CreateLevelUpPopup(*_town)); }

}
