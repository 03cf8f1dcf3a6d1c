#include "progression/tutorial/TutorialPlace.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "progression/tutorial/TutorialFactory.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "state/towns/TownData.h"

namespace Quillmere {

void TutorialPlace::Construct(TutorialFactory& views, KingdomDataRepository& kingdom, MessagingService& messages) {
    views.setPlace(*object());
    _levels = messages.subscribe(TownEvents::TownLevelChanged, [this, &kingdom = kingdom.Data()](const TownData& town) {
        if (&town == kingdom.LoadedScenesData->CurrentTown && town.Level > 0) emit townGrown();
    });
}

}
