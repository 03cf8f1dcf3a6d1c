/*
 * Connects the kingdom's level and the tutorial messages to the attribution tracker. The
 * constructor does all the work, and its handlers keep references, so the kingdom and the tracker
 * must outlive them.
 */
#include "online/tracking/AttributionTracking.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "online/tracking/AttributionTracker.h"
#include "state/features/TutorialsData.h"
#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {

AttributionTracking::AttributionTracking(KingdomDataRepository& kingdom, MessagingService& messages,
                                         AttributionTracker& tracker) {
    Log::info("AttributionTracking");
    // Reports PureKingdomLevel, read when the change arrives, and not the observed value itself.
    kingdom.Data().Level.observe(
        *this, [&] { tracker.Track(LevelAchievedAttributionTrackable{kingdom.Data().PureKingdomLevel()}); });
    _lessons = messages.subscribe(TutorialEvents::TutorialStepFinished, [&tracker](const TutorialData&) {
        tracker.Track(TutorialDoneAttributionTrackable{});
    });
}

}
