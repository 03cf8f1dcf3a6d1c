#pragma once

#include "production/model/TimedBonusService.h"
#include "state/kingdom/UserData.h"

namespace Quillmere {

class KingdomDataRepository;

/// The player's premium time. Premium for ever is stored separately and never ends.
class PremiumTimeService : public TimedBonusService<PremiumTime, bool> {
public:
    /// Ten years. More than this is shown as for ever.
    static constexpr int SecondsOfForever = 315'360'000;

    explicit PremiumTimeService(KingdomDataRepository& kingdom);

    using TimedBonusService::GrantBonus;
    void GrantBonus(float seconds);

    bool IsPremiumForeverPurchased() const { return _user.IsPremiumForeverPurchased; }
    void SetPremiumForeverPurchased(bool purchased) { _user.IsPremiumForeverPurchased = purchased; }

private:
    UserData& _user;
};

}
