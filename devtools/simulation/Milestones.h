#pragma once

#include <QString>

#include <map>
#include <vector>

namespace Quillmere {

/// Spans of time in seconds.
inline constexpr double Minute = 60, Hour = 3600, Day = 86400;

/// The times at which a player first reached each milestone, and the times of all purchases.
class Milestones {
public:
    struct Moment {
        double played = 0;     ///< seconds
        double sinceStart = 0; ///< seconds, including those in which the game was closed
    };

    void reach(const QString& milestone, Moment moment) { _reached.try_emplace(milestone, moment); }
    /// Returns null when the milestone was never reached.
    const Moment* of(const QString& milestone) const;
    void purchase(double played) { _purchases.push_back(played); }
    /// The first visit is longer than the later ones.
    void endOfVisit() { _purchasesAtEndOfVisit.push_back(_purchases.size()); }

    /// One row a milestone, one column a player.
    static QString table(const std::vector<std::pair<QString, Milestones>>& players);

private:
    std::vector<double> early() const;
    double purchasesInALaterVisit() const;
    double longestEarlyWait() const;

    std::map<QString, Moment> _reached;
    std::vector<double> _purchases;
    std::vector<std::size_t> _purchasesAtEndOfVisit;
};

}
