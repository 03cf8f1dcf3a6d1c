#pragma once

#include "engine/events/Event.h"

namespace Quillmere {

class ActionEventsService;
class Condition;
class EventfulDaysService;
class Frames;
class KingdomDataRepository;
class MessagingService;
class UnlockConditionsTemplateRepository;

/// Offers events at intervals, and ends them when their time is over. It does nothing while the gate is closed.
class ActionEventsHandler : public Listener {
public:
    ActionEventsHandler(ActionEventsService& events, KingdomDataRepository& kingdom,
                        const UnlockConditionsTemplateRepository& gates, EventfulDaysService& eventfulDays,
                        MessagingService& messages, const Frames& frames)
        : _events(events),
          _kingdom(kingdom),
          _gates(gates),
          _eventfulDays(eventfulDays),
          _messages(messages),
          _frames(frames) {}

    void Initialize();
    void LateTick();

private:
    void wait();
    void offer();
    void followTown();

    ActionEventsService& _events;
    KingdomDataRepository& _kingdom;
    const UnlockConditionsTemplateRepository& _gates;
    EventfulDaysService& _eventfulDays;
    MessagingService& _messages;
    const Frames& _frames;

    /// The condition that opens the gate. Unlike other gates, this one never opens without a condition.
    Condition* _gate = nullptr;
    Subscription _firstOpening;
    double _nextEventTime = 0; ///< seconds until the next event
};

}
