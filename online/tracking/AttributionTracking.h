#pragma once

#include "engine/events/Event.h"

namespace Quillmere {

class AttributionTracker;
class KingdomDataRepository;
class MessagingService;

/// Tracks every change of the kingdom's level and every finished lesson.
class AttributionTracking : public Listener {
public:
    AttributionTracking(KingdomDataRepository& kingdom, MessagingService& messages, AttributionTracker& tracker);

private:
    Subscription _lessons;
};

}
