#pragma once

#include "production/model/TimedBonusService.h"
#include "state/kingdom/UserData.h"

#include <QVector2D>

namespace Quillmere {

class ConfigService;
class KingdomDataRepository;

/// While it runs, action events come faster: x to y seconds after each other.
class EventfulDaysService : public TimedBonusService<EventfulDays, QVector2D> {
public:
    EventfulDaysService(KingdomDataRepository& kingdom, const ConfigService& config);
};

}
