#include "rewards/eventfuldays/UseEventfulDaysPopup.h"

#include "production/formatting/TimeFormattingService.h"

namespace Quillmere {

void UseEventfulDaysPopup::Construct(const EventfulDaysUse& use, const VIPService& vip,
                                     const MessagingService& messages, const TimeFormattingService& format) {
    askFor(use, vip, messages);
    _time = format.FormatTime(use.Seconds, true);
    _inTown = use.UsingInTown;
    emit constructed();
}

}
