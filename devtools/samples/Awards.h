#pragma once

#include "engine/device/Log.h"
#include "online/tracking/Statistics.h"

#include <memory>

namespace Quillmere {

/// A sample of a goal that is read from statistics. The game's own goals are Achievements.
class Award {
public:
    virtual ~Award() = default;

    virtual QString ToString() const = 0;
    virtual bool IsComplete(Statistics& statistics) const = 0;
    virtual float Progress(Statistics& statistics) const = 0;

    bool IsClaimed() const { return _claimed; }
    void Claim() {
        _claimed = true;
        Log::info("Claimed " + ToString());
    }

private:
    bool _claimed = false;
};

template<int needed>
class ClickAward : public Award {
public:
    QString ToString() const override { return QStringLiteral("Click%1TimesAward").arg(needed); }
    bool IsComplete(Statistics& statistics) const override { return clicks(statistics) >= needed; }
    float Progress(Statistics& statistics) const override { return float(clicks(statistics)) / needed; }

private:
    static int clicks(Statistics& statistics) {
        const auto* stat = statistics.GetStat<int>(QMStatistics::STATSET_GAME, QMStatistics::STAT_CLICKS);
        return stat ? stat->Value : 0;
    }
};
using Click10TimesAward = ClickAward<10>;
using Click20TimesAward = ClickAward<20>;

struct Awards {
    void AddAward(std::unique_ptr<Award> award) { awards.push_back(std::move(award)); }
    /// Logs the completed awards.
    void Check(Statistics& statistics) const {
        for (const auto& award : awards)
            if (award->IsComplete(statistics)) Log::info("Award complete : " + award->ToString());
    }

    std::vector<std::unique_ptr<Award>> awards;
};

}
