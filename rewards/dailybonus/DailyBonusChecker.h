#pragma once

#include "engine/events/Event.h"
#include "state/features/DailyBonusData.h"

#include <optional>

namespace Quillmere {

class DailyBonusService;

/// Updates the state of the cards by the date, and gives the player a new monthly card soon after the last one has
/// ended.
class DailyBonusChecker {
public:
    struct Settings {
        double RenewDelay = 2; ///< seconds
    };

    DailyBonusChecker(DailyBonusDataRepository& dailyBonus, const DailyBonusService& service, const Settings& settings)
        : _dailyBonus(dailyBonus.Data()), _service(service), _settings(settings) {}
    void Tick();

    /// Whether a reward can be claimed on any card.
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
