#pragma once

#include "core/kinds/RegionName.h"
#include "core/kinds/SoftCurrency.h"
#include "engine/data/Describe.h"
#include "ui/flights/UIActionsRepository.h"
#include "ui/screen/ScreenPositionKey.h"

namespace Quillmere {

class KingdomData;
class KingdomDataRepository;
class SoftCurrencyService;
class TownData;
class UIParticleAnimationDataCreationService;
class UIParticleAnimationsDataRepository;

/// The town that a step is about.
struct TutorialTown {
    RegionName _region = RegionName::Undefinied;
    QString _townID;
    DESCRIBE(_region, _townID)
};

/// Presents of the tutorial, which fly from the advisor to their counters.
class TutorialGifts {
public:
    TutorialGifts(KingdomDataRepository& kingdom, SoftCurrencyService& currencies,
                  UIParticleAnimationsDataRepository& flights, UIParticleAnimationDataCreationService& flightCreation,
                  UIActionsRepository& answers);

    /// Throws when there is no such town.
    TownData& town(const TutorialTown& place) const;
    void give(const TutorialTown& place, SoftCurrency currency, double amount) const;

    /// Only to be looked at. Nothing flies where there is no counter.
    void flyMoney(double particles) const;
    void flyWorkers(double particles) const;
    void flyDiamonds(double particles) const;
    void fly(const QString& icon, double particles, ScreenPositionKey counter,
             std::optional<UIActionKey> answer = {}) const;

private:
    const KingdomData& _kingdom;
    const SoftCurrencyService& _currencies;
    UIParticleAnimationsDataRepository& _flights;
    const UIParticleAnimationDataCreationService& _flightCreation;
    const UIActionsRepository& _answers;
};

}
