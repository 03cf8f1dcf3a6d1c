#pragma once

#include "production/model/TimedBonusService.h"
#include "state/kingdom/UserData.h"

namespace Quillmere {

class ConfigService;
class KingdomDataRepository;
class MessagingService;

/// The factor on all production that the player gets for watching adverts, a few times a day. It raises both the pace
/// of the work and what each tick pays.
class ProductionBonusService : public TimedBonusService<ProductionBonus, float> {
public:
    ProductionBonusService(KingdomDataRepository& kingdom, const ConfigService& config,
                           const MessagingService& messager);

    /// The factor has become another one, so all rates must be calculated anew. Raised by `Update`.
    Event<> OnBonusValueChanged;
    /// Runs in every frame, and before somebody counts with rates that were calculated earlier.
    void Update();

    /// What towns earn while the bonus runs, and without it, in proportion to what they earn now.
    double EarningsWithBonus() const { return earningsWith(ValueIfBonusActive); }
    double EarningsWithoutBonus() const { return earningsWith(DefaultValue); }

    /// Of today. Below 0 when fewer uses are allowed than they were.
    int RemainingUses() const;
    /// Nothing happens without a use left.
    bool GrantBonus() override;

private:
    double earningsWith(float value) const;

    const ConfigService& _config;
    const MessagingService& _messager;
    float _value;
};

}
