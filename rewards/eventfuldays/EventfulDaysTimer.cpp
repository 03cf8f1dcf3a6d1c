#include "rewards/eventfuldays/EventfulDaysTimer.h"

#include "production/formatting/TimeFormattingService.h"
#include "rewards/eventfuldays/EventfulDaysService.h"

namespace Quillmere {

void EventfulDaysTimer::Construct(EventfulDaysService& eventfulDays, const TimeFormattingService& format) {
    _eventfulDays = &eventfulDays;
    _format = &format;
    eventfulDays.OnBonusTimeExtended.add(*this, [this](auto&&...) { emit extended(); });
}

void EventfulDaysTimer::frame(double) {
    const float left = _eventfulDays->BonusDuration();
    const QString text = _format->FormatTime(left, true);
    const bool running = left > 0;
    if (text == _timeLeft && running == _running) return;
    _timeLeft = text;
    _running = running;
    emit changed();
}

}
