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
                           const MessagingService& messages);

    /// Raised by `Update` when the factor has changed, so that all rates must be recomputed.
    Event<> OnBonusValueChanged;
    /// Called in every frame, and before calculations with rates that were computed earlier.
    void Update();

    /// The factor between the towns' current earnings and those with the bonus, or without it.
    double EarningsWithBonus() const { return earningsWith(ValueIfBonusActive); }
    double EarningsWithoutBonus() const { return earningsWith(DefaultValue); }

    /// The remaining uses of today. Negative when an update has reduced the allowed number.
    int RemainingUses() const;
    /// Starts or extends the bonus, if there is a use left.
    bool GrantBonus() override;

private:
    double earningsWith(float value) const;

    const ConfigService& _config;
    const MessagingService& _messages;
    float _value;
};

}
