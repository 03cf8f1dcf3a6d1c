#include "progression/achievements/Achievements.h"

#include "core/configuration/Config.h"
#include "engine/device/Log.h"
#include "production/currencies/HardCurrencyService.h"
#include "state/ConfigService.h"
#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {
namespace {

constexpr int LevelsOfEach = 3;

AchievementData& recordOf(AchievementsData& records, const QString& key) {
    auto& record = records.Achievements[key];
    if (!record) record = std::make_shared<AchievementData>();
    return *record;
}

}

Achievements::Achievements(KingdomDataRepository& kingdom, const ConfigService& config,
                           const HardCurrencyService& diamonds)
    : _diamonds(diamonds) {
    const auto& goals = config.Config().achievements.achievements;
    for (const QString& id : {ACHIEVEMENT_BUILD_BUILDINGS, ACHIEVEMENT_TAPS_ON_TAP_BUTTON, ACHIEVEMENT_BUILD_TOWNS,
                              ACHIEVEMENT_LEVEL_OF_TOWN, ACHIEVEMENT_PRODUCER_OUTPUT_LEVEL, ACHIEVEMENT_ACTION_EVENTS,
                              ACHIEVEMENT_WORKERS_SPENT, ACHIEVEMENT_EARNED_MONEY, ACHIEVEMENT_KINGDOM_LEVEL,
                              ACHIEVEMENT_GRAS_BOSS_LEVEL, ACHIEVEMENT_TROPICS_BOSS_LEVEL})
        for (int level = 1; level <= LevelsOfEach; ++level) {
            const QString key = QStringLiteral("%1_%2").arg(id).arg(level);
            if (const AchievementConfig* goal = goals.find(key))
                _achievements.push_back(std::make_unique<Achievement>(
                    id, level, *goal, recordOf(kingdom.Data().UserData.Achievements, key)));
            else
                Log::warning("The configuration has no achievement " + key);
        }
}

QStringList Achievements::Ids() const {
    QStringList ids;
    for (const auto& achievement : _achievements)
        if (!ids.contains(achievement->Id())) ids << achievement->Id();
    return ids;
}

Achievement* Achievements::LoadNext(const QString& id) const {
    const auto next = std::ranges::find_if(
        _achievements, [&](const auto& achievement) { return achievement->Id() == id && !achievement->Claimed(); });
    return next == _achievements.end() ? nullptr : next->get();
}

Achievement* Achievements::LoadLast(const QString& id) const {
    if (Achievement* next = LoadNext(id)) return next;
    Achievement* last = nullptr;
    for (const auto& achievement : _achievements)
        if (achievement->Id() == id) last = achievement.get();
    return last;
}

double Achievements::ProgressOf(const QString& id) const {
    const auto first = std::ranges::find(_achievements, id, [](const auto& each) { return each->Id(); });
    return first == _achievements.end() ? -1 : (*first)->Current();
}

void Achievements::Report(const QString& id, double value) {
    for (const auto& achievement : _achievements)
        if (achievement->Id() == id && !achievement->Completed()) achievement->ReportProgress(value);
    OnProgressChange();
}

void Achievements::Increment(const QString& id, double amount) {
    for (const auto& achievement : _achievements)
        if (achievement->Id() == id && !achievement->Completed()) achievement->Increment(amount);
    OnProgressChange();
}

void Achievements::Claim(Achievement& achievement) {
    if (!achievement.Claim()) return;
    _diamonds.AddHardCurrency(achievement.Reward());
    OnClaim();
}

bool Achievements::HasClaimableAchievements() const {
    return std::ranges::any_of(_achievements, [](const auto& each) { return each->Completed() && !each->Claimed(); });
}

int Achievements::AmountCompleted() const {
    return int(std::ranges::count_if(_achievements, [](const auto& each) { return each->Completed(); }));
}

}
