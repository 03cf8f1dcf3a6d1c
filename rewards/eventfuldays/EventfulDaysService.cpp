#include "rewards/eventfuldays/EventfulDaysService.h"

#include "state/ConfigService.h"
#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {

EventfulDaysService::EventfulDaysService(KingdomDataRepository& kingdom, const ConfigService& config)
    : TimedBonusService(kingdom.Data().UserData.EventfulDays, config.EventfulDaysBonusTime(),
                        config.EventfulDaysBonusValue(), config.EventfulDaysDefaultValue()) {}

}
