#include "production/model/ProductionBonusService.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "state/ConfigService.h"
#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {

ProductionBonusService::ProductionBonusService(KingdomDataRepository& kingdom, const ConfigService& config,
                                               const MessagingService& messages)
    : TimedBonusService(kingdom.Data().UserData.ProductionBonus, config.ProductionBonusTime(),
                        config.ProductionBonusValue(), config.ProductionDefaultValue()),
      _config(config),
      _messages(messages),
      _value(BonusValue()) {}

void ProductionBonusService::Update() {
    const float value = BonusValue();
    if (std::exchange(_value, value) != value) OnBonusValueChanged();
}

double ProductionBonusService::earningsWith(float value) const {
    const double change = _value > 0 ? value / _value : 1;
    return change * change;
}

int ProductionBonusService::RemainingUses() const {
    if (Bonus.Day.local().date() != TimeSyncService::Instance().Today()) Bonus.Uses = 0;
    return int(_config.ProductionBonusUsePerDay()) - Bonus.Uses;
}

bool ProductionBonusService::GrantBonus() {
    if (RemainingUses() <= 0) return false;
    Bonus.Day = DateTime(TimeSyncService::Instance().Today().startOfDay());
    ++Bonus.Uses;
    TimedBonusService::GrantBonus();
    Update();
    _messages.Broadcast(UserEvents::ProductionBonusExtended, Bonus);
    return true;
}

}
