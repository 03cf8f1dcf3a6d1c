/*
 * Runs the premium time on the stored user data.
 */
#include "rewards/bonuses/PremiumTimeService.h"

#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {

PremiumTimeService::PremiumTimeService(KingdomDataRepository& kingdom)
    : TimedBonusService(kingdom.Data().UserData.PremiumTime, 0, true, false), _user(kingdom.Data().UserData) {}

void PremiumTimeService::GrantBonus(float seconds) {
    // The length must be set first, because the inherited GrantBonus takes no argument.
    BonusTime = seconds;
    GrantBonus();
}

}
