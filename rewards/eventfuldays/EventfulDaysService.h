#pragma once

#include "production/model/TimedBonusService.h"
#include "state/kingdom/UserData.h"

#include <QVector2D>

namespace Quillmere {

class ConfigService;
class KingdomDataRepository;

/// The bonus during which action events are more frequent. Its value is the interval between them, from x to y seconds.
class EventfulDaysService : public TimedBonusService<EventfulDays, QVector2D> {
public:
    EventfulDaysService(KingdomDataRepository& kingdom, const ConfigService& config);
};

}
