#pragma once

#include "engine/events/Event.h"
#include "state/features/DailyBonusData.h"

#include <optional>

namespace Quillmere {

class DailyBonusService;

/// Lets the cards follow the date, and gives the player a new monthly card soon after the last one was over.
class DailyBonusChecker {
public:
    struct Settings {
        double RenewDelay = 2; ///< seconds
    };

    DailyBonusChecker(DailyBonusDataRepository& dailyBonus, const DailyBonusService& service, const Settings& settings)
        : _dailyBonus(dailyBonus.Data()), _service(service), _settings(settings) {}
    void Tick();

    /// On any card.
    bool IsRewardWaiting() const { return _rewardWaiting; }
    Event<> OnRewardWaitingChange;

private:
    void renewMonthlyCard(DateTime now);

    DailyBonusData& _dailyBonus;
    const DailyBonusService& _service;
    const Settings& _settings;
    std::optional<DateTime> _renewOn;
    bool _rewardWaiting = false;
};

}
