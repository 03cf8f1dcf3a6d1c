#include "progression/achievements/Achievement.h"

#include "core/configuration/ProgressConfig.h"
#include "state/kingdom/UserData.h"

#include <algorithm>

namespace Quillmere {

Achievement::Achievement(const QString& id, int level, const AchievementConfig& config, AchievementData& data)
    : _id(id), _level(level), _max(config.max), _reward(config.reward), _data(data) {}

double Achievement::Current() const { return _data.Progress; }

double Achievement::PercentCompleted() const { return _max > 0 ? _data.Progress / _max : 1; }

bool Achievement::Completed() const { return _data.Completed; }

bool Achievement::Claimed() const { return _data.Claimed; }

void Achievement::ReportProgress(double value) {
    if (_data.Progress < value) setProgress(value);
}

void Achievement::Increment(double amount) { setProgress(_data.Progress + amount); }

void Achievement::setProgress(double value) {
    _data.Progress = std::min(value, _max);
    _data.LastReported = TimeSyncService::Instance().Now();
    if (_data.Progress >= _max) _data.Completed = true;
    OnProgressUpdate();
}

bool Achievement::Claim() {
    if (!_data.Completed || _data.Claimed) return false;
    _data.Claimed = true;
    return true;
}

}
