#pragma once

#include "core/kinds/UsageType.h"
#include "production/workers/DailyUses.h"
#include "rewards/shop/VIPAccount.h"

#include <vector>

namespace Quillmere {

class ConfigService;
class KingdomDataRepository;
struct VIP;
struct VIPLevel;

/// Computes the player's VIP level from the points of purchases. The level determines the daily uses.
class VIPService : public DailyUses, public VIPAccount {
public:
    VIPService(KingdomDataRepository& kingdom, const ConfigService& config);

    int Points() const override;
    void SetPoints(int points) override;

    int Level() const override { return GetLevelForPoints(Points()); }
    int MaxLevel() const override;
    int GetLevelForPoints(int points) const override;
    int GetPointsForLevel(int level) const;
    /// The points of the next level, or of the highest one when the player has reached it.
    int PointsForNextLevel() const override { return GetPointsForLevel(Level() + 1); }

    int GetUses(UsageType type) const override { return GetUses(type, Level()); }
    /// Throws when there is no such level.
    int GetUses(UsageType type, int level) const;

private:
    VIP& _vip;
    const std::vector<VIPLevel>& _levels;
};

}
