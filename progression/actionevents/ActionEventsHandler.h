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

/// Offers an event when its time has come, and ends it when its time is over. Nothing happens while the gate is closed.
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

    /// Unlike other gates, one without a condition never opens.
    Condition* _gate = nullptr;
    Subscription _firstOpening;
    double _nextEventTime = 0; ///< seconds still to wait
};

}
