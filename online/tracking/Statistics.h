#pragma once

#include "engine/time/DateTime.h"

#include <QString>
#include <any>
#include <map>

namespace Quillmere {

template<class T>
struct Stat {
    T Value{};
};

class StatSet {
public:
    /// The statistic of this id, which begins with the default of its type. Null when the id has another type.
    template<class T>
    Stat<T>* GetStat(const QString& id) {
        return std::any_cast<Stat<T>>(&_stats.try_emplace(id, Stat<T>()).first->second);
    }

private:
    std::map<QString, std::any> _stats;
};

/// Named values in named sets, which are made at the first query. They are not saved.
class Statistics {
public:
    StatSet& GetStatSet(const QString& id) { return _sets[id]; }
    template<class T>
    Stat<T>* GetStat(const QString& statSetID, const QString& statID) {
        return GetStatSet(statSetID).GetStat<T>(statID);
    }

private:
    std::map<QString, StatSet> _sets;
};

/// The statistics of this game.
class QMStatistics : public Statistics {
public:
    static constexpr auto STATSET_USER = "statset_user";
    static constexpr auto STATSET_GAME = "statset_game";
    static constexpr auto STAT_CREDITS = "stat_credits";
    static constexpr auto STAT_CLICKS = "stat_clicks";
    static constexpr auto STAT_LASTSEEN = "stat_lastSeen";

    StatSet& UserStats() { return GetStatSet(STATSET_USER); }
    StatSet& GameStats() { return GetStatSet(STATSET_GAME); }

    void TrackCredits(float amount);
    void TrackClicks(int amount);
    void TrackLastSeen();
};

}
