#pragma once

#include "core/time/TimeSyncService.h"
#include "engine/events/Event.h"

#include <algorithm>

namespace Quillmere {

/// A value that applies until a stored time; afterwards the default applies. No event is raised when the bonus ends.
template<class Record, class Value>
class TimedBonusService {
public:
    TimedBonusService(Record& bonus, float bonusTime, Value valueIfBonusActive, Value defaultValue)
        : Bonus(bonus), BonusTime(bonusTime), ValueIfBonusActive(valueIfBonusActive), DefaultValue(defaultValue) {}
    TimedBonusService(const TimedBonusService&) = delete;
    virtual ~TimedBonusService() = default;

    Event<TimedBonusService&, Record&> OnBonusTimeExtended;

    Record& Bonus;
    /// The seconds of one grant.
    float BonusTime;
    Value ValueIfBonusActive;
    Value DefaultValue;

    /// The seconds left.
    float BonusDuration() const {
        return std::max(0.f, float(totalSeconds(BonusExpirationDate() - TimeSyncService::Instance().Now())));
    }
    bool IsBonusActive() const { return BonusDuration() > 0; }
    Value BonusValue() const { return IsBonusActive() ? ValueIfBonusActive : DefaultValue; }
    DateTime BonusExpirationDate() const { return Bonus.Expires; }

    /// Adds to the time left. Returns whether it did.
    virtual bool GrantBonus() {
        Bonus.Expires = std::max(BonusExpirationDate(), TimeSyncService::Instance().Now());
        Bonus.Expires = BonusExpirationDate().addSeconds(BonusTime);
        OnBonusTimeExtended(*this, Bonus);
        return true;
    }
};

}
