/*
 * Runs the cycle of waiting, offering and ending events from the late tick. The wait counts down
 * only while there is no event, and a new one is drawn when an event times out. A change of town
 * moves or drops the offer in between.
 */
#include "progression/actionevents/ActionEventsHandler.h"

#include "core/conditions/UnlockConditionsTemplateRepository.h"
#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "engine/frame/Frames.h"
#include "progression/actionevents/ActionEventsService.h"
#include "rewards/eventfuldays/EventfulDaysService.h"
#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {

void ActionEventsHandler::Initialize() {
    _eventfulDays.OnBonusTimeExtended.add(*this, [this](auto&&...) {
        if (!_events.HasEvent()) _nextEventTime = 0;
    });
    _kingdom.Data().LoadedScenesData->CurrentTown.observe(this, &ActionEventsHandler::followTown);
    constexpr auto gate = UnlockConditionType::ActionEventsCondition;
    _gate = _gates.GetUnlockConditionByUnlockConditionType(gate);
    if (!_gate) return;
    // A gate that is open at the start means a later wait; the first wait is drawn at the moment
    // the gate opens.
    if (_gate->ConditionFulfilled())
        _nextEventTime = _events.NextEventTime();
    else
        _firstOpening = _gates.whenOpen(gate, [this] { _nextEventTime = _events.FirstEventTime(); });
}

void ActionEventsHandler::LateTick() {
    if (!_gate || !_gate->ConditionFulfilled()) return;
    if (!_events.HasEvent()) return wait();
    if (_events.IsEventActive()) {
        if (!_events.IsEventTimeout()) return;
        _events.ClearEvent();
        _nextEventTime = _events.NextEventTime();
    } else if (_events.Event()->Target.OutputLevel <= 0) {
        // The reset of a boss town has removed the event's producer.
        _events.ClearEvent();
    }
}

void ActionEventsHandler::wait() {
    // The time runs on below zero while no event can be created.
    _nextEventTime -= _frames.time().seconds;
    if (_nextEventTime <= 0 && _events.CanCreateEvent()) offer();
}

void ActionEventsHandler::offer() {
    _events.CreateEvent();
    ActionEvent& event = *_events.Event();
    event.PropertyChanged.add(
        *this, [this, &event](auto&&...) { _messages.Broadcast(GeneralEvents::ActionEventActive, event.IsActive()); });
    _events.CreateNotificationData();
}

void ActionEventsHandler::followTown() {
    _events.RequeueEvent();
    // Without an open town the event is kept, so returning to its town brings the notification
    // back.
    if (_events.ShouldClearEvent()) _events.ClearEvent();
}

}
