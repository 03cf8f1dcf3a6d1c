/*
 * Hands out the gifts of tutorial steps, and the flying icons that go with them. A part's begin
 * either acts at once, if the step is new, or hooks its action to the moment when the step hides
 * or goes, if ApplyTutorialEffects() allows it. The isNew() check keeps a step that is shown again
 * from giving its gift once more. The parts change the game through services or the kingdom's data
 * and keep no record of their own of what was given.
 */
#include "core/templates/Kinds.h"
#include "engine/data/EnumNames.h"
#include "production/currencies/HardCurrencyService.h"
#include "progression/tutorial/TutorialGifts.h"
#include "progression/tutorial/TutorialInstaller.h"
#include "progression/tutorial/TutorialJobs.h"
#include "progression/tutorial/TutorialViewModel.h"
#include "rewards/granting/RewardService.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "state/towns/TownData.h"
#include "ui/flights/UIParticleAnimationsDataRepository.h"

namespace Quillmere {
namespace {

/// Diamonds when the step is first shown, or whenever it hides.
struct TutorialAddDiamonds : TutorialPart {
    explicit TutorialAddDiamonds(HardCurrencyService& diamonds) : _diamonds(diamonds) {}

    double _amount = 100;
    bool onInvoke = false;
    DESCRIBE(_amount, onInvoke)

    void begin(TutorialViewModel& step) override {
        const auto give = [this] { _diamonds.AddHardCurrency(_amount); };
        if (onInvoke && step.isNew()) give();
        // The default path, as onInvoke starts out false. There is no isNew() check here, so what
        // limits the gift is ApplyTutorialEffects(), asked once in begin and not again when the
        // step hides.
        if (!onInvoke && step.ApplyTutorialEffects()) step.OnHideStart.add(*this, give);
    }

private:
    const HardCurrencyService& _diamonds;
};

/// Power-ups when the step is first shown.
struct TutorialAddItem : TutorialPart {
    explicit TutorialAddItem(RewardService& rewards) : _rewards(rewards) {}

    int _amount = 1;
    RewardType _type = RewardType::Unset;
    DESCRIBE(_amount, _type)

    void begin(TutorialViewModel& step) override {
        if (step.isNew()) _rewards.ClaimReward(_type, _amount);
    }

private:
    const RewardService& _rewards;
};

/// Building material for every level of a town.
struct TutorialAddTownCurrencyDependingOnTownLevel : TutorialPart {
    TutorialAddTownCurrencyDependingOnTownLevel(KingdomDataRepository& kingdom, TutorialGifts& gifts,
                                                UIParticleAnimationsDataRepository& flights,
                                                UIParticleAnimationDataCreationService& creation)
        : _kingdom(kingdom.Data()), _gifts(gifts), _flights(flights), _creation(creation) {}

    TutorialTown town;
    /// When the step goes, or else when it is first shown.
    bool _onTutorialDestroy = true;
    bool _playAnimation = true;

    void describe(Members& members) {
        members("_onTutorialDestroy", _onTutorialDestroy);
        members("_playAnimation", _playAnimation);
        // Lists the town's members on the same level as the ones above, not nested under a name.
        town.describe(members);
    }
    void begin(TutorialViewModel& step) override {
        // Guards both paths, so even a new step gives nothing at once when its effects are not to
        // be applied.
        if (!step.ApplyTutorialEffects()) return;
        if (_onTutorialDestroy)
            step.OnDestructStart.add(this, &TutorialAddTownCurrencyDependingOnTownLevel::applyAmount);
        else if (step.isNew())
            applyAmount();
    }

private:
    void applyAmount() {
        // The level is read when the gift is given, not in begin, so a town that grew while the
        // step was open counts with its new level. Level 3 gives 3 units; below level 1 nothing is
        // given and nothing flies.
        const int level = _gifts.town(town).Level;
        if (level < 1) return;
        _kingdom.TownBuildCurrencyAmount += level;
        if (_playAnimation) fly(level);
    }
    void fly(int level) {
        UIParticleAnimationTemplate flight;
        flight.particle = "material";
        const QString start = enumName(ScreenPositionKey::RegionTown) + "_" + town._townID;
        const QString end = enumName(ScreenPositionKey::BuildingMaterialIcon);
        // The amount has been added by now. If no flight can be made between the two positions,
        // only the animation is left out, not the gift.
        if (_creation.CanCreate(start, end))
            _flights.PushAnimationData(_creation.Create(&flight, level, UIParticleType::WorldParticle, start, end));
    }

    KingdomData& _kingdom;
    const TutorialGifts& _gifts;
    UIParticleAnimationsDataRepository& _flights;
    const UIParticleAnimationDataCreationService& _creation;
};

/// Things that fly over the screen when the step is first shown, or whenever it hides. They give nothing.
struct TutorialUIParticleEffect : TutorialPart {
    TutorialUIParticleEffect(TutorialJobs& jobs, TutorialGifts& gifts) : _jobs(jobs), _gifts(gifts) {}

    double _delay = 0;
    bool _onInvoke = false;
    double _particleAmount = 10;
    /// An icon, and where it flies from the advisor.
    QString _particle;
    ScreenPositionKey _endPosition = ScreenPositionKey::Center;
    DESCRIBE(_delay, _onInvoke, _particleAmount, _particle, _endPosition)

    void begin(TutorialViewModel& step) override {
        if (_onInvoke && step.isNew()) play();
        if (!_onInvoke && step.ApplyTutorialEffects()) step.OnHideStart.add(this, &TutorialUIParticleEffect::play);
    }

private:
    void play() {
        // Copies the values and refers to the gifts service, not to this part, so the delayed job
        // doesn't depend on the part still existing when it runs.
        const auto fly = [&gifts = _gifts, icon = _particle, amount = _particleAmount, end = _endPosition] {
            gifts.fly(icon, amount, end);
        };
        _jobs.start({{_delay, fly, true}});
    }

    TutorialJobs& _jobs;
    const TutorialGifts& _gifts;
};

/// Premium time when the step is first shown.
struct TutorialAddPremiumOnStart : TutorialPart {
    // Dereferences TutorialsData right away, so the kingdom must have it before this part is made.
    TutorialAddPremiumOnStart(KingdomDataRepository& kingdom, RewardService& rewards)
        : _tutorials(*kingdom.Data().TutorialsData), _rewards(rewards) {}

    float _premiumTime = 86400;
    DESCRIBE(_premiumTime)

    void begin(TutorialViewModel& step) override {
        if (!step.isNew()) return;
        const auto reward = std::make_shared<RewardConfig>();
        reward->rewards.set(RewardType::PremiumTime, _premiumTime);
        // The reward is recorded before it is claimed, so whatever reacts to the claim already
        // finds it here. The shared pointer keeps it alive after begin returns.
        _tutorials.LastTutorialReward = reward;
        _rewards.ClaimReward(*reward);
    }

private:
    TutorialsData& _tutorials;
    const RewardService& _rewards;
};

}

// Makes the parts above known to the installer's kinds. They are local to this source file, so a
// new one must be added to this list to be reachable from outside.
void addGrantParts(TutorialPartKinds& kinds) {
    kinds.add<TutorialAddDiamonds, TutorialAddItem, TutorialAddTownCurrencyDependingOnTownLevel,
              TutorialUIParticleEffect, TutorialAddPremiumOnStart>();
}

}
