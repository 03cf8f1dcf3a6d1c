#include "rewards/eventfuldays/UseEventfulDaysPopup.h"

#include "production/formatting/TimeFormattingService.h"
#include "ui/popups/PopupCreationService.h"

namespace Quillmere {

void UseEventfulDaysPopup::Construct(const EventfulDaysUse& use, const DailyUses& dailyUses,
                                     const MessagingService& messages, const TimeFormattingService& format) {
    askFor(use, dailyUses, messages);
    _time = format.FormatTime(use.Seconds, true);
    _inTown = use.UsingInTown;
    emit constructed();
}

PopupViewModel& PopupCreationService::CreateUseEventfulDaysPopup(EventfulDaysUse use) {
    return make("UseEventfulDaysPopupLook.qml", std::move(use));
}

}
