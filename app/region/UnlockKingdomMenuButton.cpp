#include "app/region/UnlockKingdomMenuButton.h"

#include "core/blocking/BlockableService.h"
#include "core/blocking/GlobalBlockableID.h"
#include "core/conditions/UnlockConditionsTemplateRepository.h"
#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "engine/data/EnumNames.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

void UnlockKingdomMenuButton::Construct(const UnlockConditionsTemplateRepository& unlockConditions,
                                        ConditionsData& conditions, BlockableService& blocking,
                                        MessagingService& messages, PopupCreationService& popups,
                                        PopupHandler& popupHandler, AsyncProcessor& processor) {
    _unlockConditions = &unlockConditions;
    _conditions = &conditions;
    _blocking = &blocking;
    _messages = &messages;
    _popups = &popups;
    _popupHandler = &popupHandler;
    _processor = &processor;
}

void UnlockKingdomMenuButton::started() {
    _opening = _unlockConditions->whenOpen(UnlockConditionType::KingdomMenuButton, [this] { show(Padlock::Open); });
    if (_padlock == Padlock::Open && _conditions->at(_unlockOnStartCondition).ConditionFulfilled()) show(Padlock::Gone);
}

void UnlockKingdomMenuButton::tap() {
    if (_padlock == Padlock::Open)
        takeOff();
    else if (_padlock == Padlock::Closed)
        explain();
}

void UnlockKingdomMenuButton::takeOff() {
    _blocking->SetBlockable(enumName(GlobalBlockableID::ToggleSideMenuButton), false);
    _messages->Broadcast(GeneralEvents::KingdomNavigationMenuButtonUnlocked);
    show(Padlock::Falling);
    // This routine must not belong to the button, which may be hidden meanwhile.
    _processor->start(finish(this));
}

Routine UnlockKingdomMenuButton::finish(Ref<UnlockKingdomMenuButton> button) {
    co_await seconds(button->activationOffset);
    if (!button) co_return;
    button->show(Padlock::Gone);
    emit button->unlocked();
}

void UnlockKingdomMenuButton::explain() {
    _popupHandler->RequestDisplayPopup(_popups->CreateKingdomViewLockedPopup());
    _messages->Broadcast(GeneralEvents::CloseMenu);
}

void UnlockKingdomMenuButton::show(Padlock padlock) {
    _padlock = padlock;
    emit changed();
}

}
