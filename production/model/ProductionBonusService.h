#pragma once

#include "production/model/TimedBonusService.h"
#include "state/kingdom/UserData.h"

namespace Quillmere {

class ConfigService;
class KingdomDataRepository;
class MessagingService;

/// The factor on all production that the player gets for watching adverts, a few times a day.
class ProductionBonusService : public TimedBonusService<ProductionBonus, float> {
public:
    ProductionBonusService(KingdomDataRepository& kingdom, const ConfigService& config,
                           const MessagingService& messager);

    /// Of today. Below 0 when fewer uses are allowed than they were.
    int RemainingUses() const;
    /// Nothing happens without a use left.
    bool GrantBonus() override;

private:
    const ConfigService& _config;
    const MessagingService& _messager;
};

}
