/*
 * Gives currency to a town and, separately, shows icons flying from the advisor to a counter. give
 * changes the amounts, while the fly methods only push an animation, so a present that is both
 * given and seen takes both calls. flyMoney, flyWorkers and flyDiamonds pair an icon with its
 * counter and the action that answers, and leave the rest to fly.
 */
#include "progression/tutorial/TutorialGifts.h"

#include "production/currencies/SoftCurrencyService.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "state/towns/TownData.h"
#include "ui/flights/UIParticleAnimationsDataRepository.h"

#include <stdexcept>

namespace Quillmere {

TutorialGifts::TutorialGifts(KingdomDataRepository& kingdom, SoftCurrencyService& currencies,
                             UIParticleAnimationsDataRepository& flights,
                             UIParticleAnimationDataCreationService& flightCreation, UIActionsRepository& answers)
    : _kingdom(kingdom.Data()),
      _currencies(currencies),
      _flights(flights),
      _flightCreation(flightCreation),
      _answers(answers) {}

// Searches the region first and then the town within it. A missing region and a missing town end
// in the same exception, which names only the town ID.
TownData& TutorialGifts::town(const TutorialTown& place) const {
    const RegionData* region = _kingdom.GetRegionDataOfType(place._region);
    if (TownData* town = region ? region->GetTownDataOfLocation(place._townID) : nullptr) return *town;
    throw std::invalid_argument("The tutorial is about the unknown town " + place._townID.toStdString());
}

// The town is looked up before anything is added, so an unknown one changes nothing.
void TutorialGifts::give(const TutorialTown& place, SoftCurrency currency, double amount) const {
    _currencies.AddCurrency(town(place), currency, amount);
}

void TutorialGifts::flyMoney(double particles) const {
    fly("money", particles, ScreenPositionKey::TownMoneyAmountIcon, UIActionKey::TownMoneyAmountIconAnimation);
}

void TutorialGifts::flyWorkers(double particles) const {
    fly("worker", particles, ScreenPositionKey::TownWorkerAmountIcon, UIActionKey::TownWorkerAmountIconAnimation);
}

void TutorialGifts::flyDiamonds(double particles) const {
    fly("diamond", particles, ScreenPositionKey::TownDiamondsAmountIcon, UIActionKey::TownDiamondsAmountIconAnimation);
}

void TutorialGifts::fly(const QString& icon, double particles, ScreenPositionKey counter,
                        std::optional<UIActionKey> answer) const {
    UIParticleAnimationTemplate flight;
    flight.particle = icon;
    flight.particleLifetime = 0;
    flight.startPosition = ScreenPositionKey::TutorialPopupAdvisorHead;
    flight.endPosition = counter;
    // Asked once the template is filled in, because the check takes the whole flight with its
    // start and end.
    if (!_flightCreation.CanCreate(flight)) return;
    constexpr auto type = UIParticleType::WorldParticle;
    // Without an answer there is no action to look up, hence the two forms of the call.
    _flights.PushAnimationData(answer ? _flightCreation.Create(&flight, particles, type, _answers.GetAction(*answer))
                                      : _flightCreation.Create(&flight, particles, type));
}

}
