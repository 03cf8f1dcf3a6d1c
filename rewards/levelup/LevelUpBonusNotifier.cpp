/*
 * Lists a notification while the town's level is above the level of its last bonus, and withdraws
 * it otherwise. The request is prepared once in Construct; started() waits for the unlock
 * condition, and from then on a change of either level leads to check(). Activating the
 * notification opens the popup, where taking or giving up the bonus makes the levels equal again.
 */
#include "rewards/levelup/LevelUpBonusNotifier.h"

#include "core/conditions/UnlockConditionsTemplateRepository.h"
#include "core/templates/TemplateRepositories.h"
#include "state/towns/TownData.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

void LevelUpBonusNotifier::Construct(TownData& town, const TownTemplateRepository& towns,
                                     const UnlockConditionsTemplateRepository& gates, NotificationsData& notifications,
                                     PopupCreationService& popups, PopupHandler& popupHandler) {
    _town = &town;
    _gates = &gates;
    _notifications = &notifications;
    _popups = &popups;
    _popupHandler = &popupHandler;
    // The same request is used for adding and removing. Its Activate captures this component, so
    // it must be withdrawn before the component goes, as tornDown() does.
    _request = std::make_shared<NotificationData>(NotificationData{
        .Type = NotificationType::LevelUp,
        .Town = &town,
        .Icon = "cart",
        .TextKey = "notification.levelUp",
        .Activate = [this] { openPopup(); },
        .Look = "LevelUpPanel.qml",
        // A boss town ends soon, and its bonus with it.
        .Urgency = towns.GetTemplateOfLocation(town.LocationID)->BossTownType != BossTownType::Unset ? 2 : 0,
    });
}

void LevelUpBonusNotifier::started() {
    _gate = _gates->whenOpen(UnlockConditionType::LevelUpBoniCondition, [this] {
        _town->Level.observe(this, &LevelUpBonusNotifier::check);
        _town->LevelUpBonusData->LevelOfLastBonus.observe(this, &LevelUpBonusNotifier::check);
        // Covers levels that were gained before the condition was met.
        check();
    });
}

void LevelUpBonusNotifier::check() {
    auto& last = _town->LevelUpBonusData->LevelOfLastBonus;
    // A reset can put the town below its last bonus. With the last bonus at 8 and the town back at
    // 1, the mark drops to 1, so that level 2 brings a bonus again.
    if (_town->Level < last) last = _town->Level.get();
    if (last < _town->Level)
        _notifications->AddDisplayRequestedNotification(_request);
    else
        withdraw();
}

/// Opens only one popup. With a double tap a second one would be left with nothing to offer.
void LevelUpBonusNotifier::openPopup() {
    if (_popup) return;
    _popup = &_popups->CreateLevelUpPopup(*_town);
    _popupHandler->RequestDisplayPopup(*_popup);
}

void LevelUpBonusNotifier::withdraw() { _notifications->RemoveDisplayRequestedNotification(_request); }

void LevelUpNotification::Construct(TownData& town) {
    // Emits only while a bonus is pending: with the last bonus at 4, a change to level 5 emits,
    // but a reset to level 1 does not.
    town.Level.observe(*this, [this, &town] {
        if (town.LevelUpBonusData->LevelOfLastBonus < town.Level) emit bonusGrown();
    });
}

}
