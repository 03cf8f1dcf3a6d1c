#pragma once

#include "progression/achievements/Achievement.h"

#include <QStringList>

#include <memory>
#include <vector>

namespace Quillmere {

class ConfigService;
class HardCurrencyService;
class KingdomDataRepository;

/// The goals of the game. Each has up to three levels, which progress side by side and are claimed one by one.
class Achievements {
public:
    static inline const QString ACHIEVEMENT_BUILD_BUILDINGS = QStringLiteral("buildBuildings");
    static inline const QString ACHIEVEMENT_TAPS_ON_TAP_BUTTON = QStringLiteral("tapsOnTapButton");
    static inline const QString ACHIEVEMENT_BUILD_TOWNS = QStringLiteral("buildTowns");
    static inline const QString ACHIEVEMENT_LEVEL_OF_TOWN = QStringLiteral("levelOfTown");
    static inline const QString ACHIEVEMENT_PRODUCER_OUTPUT_LEVEL = QStringLiteral("producerOutputLevel");
    static inline const QString ACHIEVEMENT_ACTION_EVENTS = QStringLiteral("actionEventsPlayed");
    static inline const QString ACHIEVEMENT_WORKERS_SPENT = QStringLiteral("workersSet");
    static inline const QString ACHIEVEMENT_EARNED_MONEY = QStringLiteral("earnMoney");
    static inline const QString ACHIEVEMENT_KINGDOM_LEVEL = QStringLiteral("kingdomLevel");
    static inline const QString ACHIEVEMENT_GRAS_BOSS_LEVEL = QStringLiteral("grasBossLevel");
    static inline const QString ACHIEVEMENT_TROPICS_BOSS_LEVEL = QStringLiteral("tropicsBossLevel");

    Achievements(KingdomDataRepository& kingdom, const ConfigService& config, const HardCurrencyService& diamonds);

    /// The goals in the order in which they are shown.
    QStringList Ids() const;
    /// The lowest level that was not claimed yet; none when all were.
    Achievement* LoadNext(const QString& id) const;
    /// The next level to claim, or the highest one when all were claimed.
    Achievement* LoadLast(const QString& id) const;
    /// The progress of the first level; -1 when there is no such goal.
    double ProgressOf(const QString& id) const;

    void Report(const QString& id, double value);
    void Increment(const QString& id, double amount);
    /// Pays the reward, once.
    void Claim(Achievement& achievement);

    bool HasClaimableAchievements() const;
    int AmountCompleted() const;
    int AmountAll() const { return int(_achievements.size()); }

    Event<> OnClaim, OnProgressChange;

private:
    /// The levels of all goals, goal by goal and in ascending order.
    std::vector<std::unique_ptr<Achievement>> _achievements;
    const HardCurrencyService& _diamonds;
};

}
