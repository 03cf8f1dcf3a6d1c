#include "progression/vip/VIPService.h"

#include "core/configuration/Config.h"
#include "state/ConfigService.h"
#include "state/kingdom/KingdomDataRepository.h"

#include <algorithm>

namespace Quillmere {

VIPService::VIPService(KingdomDataRepository& kingdom, const ConfigService& config)
    : _vip(kingdom.Data().UserData.VIP), _levels(config.Config().vipConfig.levels) {}

int VIPService::Points() const { return _vip.Points; }

void VIPService::SetPoints(int points) {
    if (std::exchange(_vip.Points, points) != points) OnPointsChange();
}

int VIPService::MaxLevel() const { return int(_levels.size()) - 1; }

int VIPService::GetLevelForPoints(int points) const {
    const auto above = std::ranges::find_if(_levels, [&](const VIPLevel& level) { return level.points > points; });
    return std::max(0, int(above - _levels.begin()) - 1);
}

int VIPService::GetPointsForLevel(int level) const { return _levels.at(std::clamp(level, 0, MaxLevel())).points; }

int VIPService::GetUses(UsageType type, int level) const {
    const int* uses = _levels.at(level).uses.find(type);
    return uses ? *uses : 0;
}

}
