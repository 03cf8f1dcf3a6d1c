/*
 * Registers a game condition that follows the running state of action events. Its first value
 * comes from the service and later ones from the ActionEventActive message, which carries the
 * event's active flag.
 */
#include "core/messages/MessageKeys.h"
#include "progression/actionevents/ActionEventsService.h"
#include "progression/conditions/ConditionInstaller.h"
#include "progression/conditions/GameCondition.h"

namespace Quillmere {
namespace {

/// A condition that is true while an action event runs, or, when inverted, while none does.
struct ActionEventActiveCondition : GameCondition {
    ActionEventActiveCondition(MessagingService& messages, KingdomDataRepository& kingdom,
                               const ActionEventsService& events)
        : GameCondition(messages, kingdom), _events(events) {}

    bool _shoudBeActive = false;
    DESCRIBE(_shoudBeActive)

    void Activate() override {
        // The message comes only with a property change of an event, so the state at activation
        // has to be read directly.
        SetConditionFulfilled(_events.IsEventActive() == _shoudBeActive);
        on(GeneralEvents::ActionEventActive, [this](bool active) { SetConditionFulfilled(active == _shoudBeActive); });
    }

private:
    const ActionEventsService& _events;
};

}

void addActionEventConditions(ConditionKinds& kinds) { kinds.add<ActionEventActiveCondition>(); }

}
