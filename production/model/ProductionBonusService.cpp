#include "production/model/ProductionBonusService.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "state/ConfigService.h"
#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {

ProductionBonusService::ProductionBonusService(KingdomDataRepository& kingdom, const ConfigService& config,
                                               const MessagingService& messager)
    : TimedBonusService(kingdom.Data().UserData.ProductionBonus, config.ProductionBonusTime(),
                        config.ProductionBonusValue(), config.ProductionDefaultValue()),
      _config(config),
      _messager(messager) {}

int ProductionBonusService::RemainingUses() const {
    if (Bonus.Day.local().date() != TimeSyncService::Instance().Today()) Bonus.Uses = 0;
    return int(_config.ProductionBonusUsePerDay()) - Bonus.Uses;
}

bool ProductionBonusService::GrantBonus() {
    if (RemainingUses() <= 0) return false;
    Bonus.Day = DateTime(TimeSyncService::Instance().Today().startOfDay());
    ++Bonus.Uses;
    TimedBonusService::GrantBonus();
    _messager.Broadcast(UserEvents::ProductionBonusExtended, Bonus);
    return true;
}

}
