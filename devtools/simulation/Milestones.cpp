/*
 * Evaluates when simulated players reached their milestones and how their purchases were spread.
 * table() merges the milestones of all players into rows ordered by time, and adds three rows of
 * purchase figures, which rest on the times of purchases and on the running totals noted at the
 * end of each visit.
 */
#include "devtools/simulation/Milestones.h"

#include <QStringList>

#include <algorithm>
#include <cmath>

namespace Quillmere {
namespace {

QString clockOf(Milestones::Moment moment) {
    const int played = int(moment.played);
    // Below two hours the time shows minutes and seconds, so 3725 seconds give 62:05; from then on
    // it shows rounded hours. The day comes from the time since the start and counts from 1, so
    // 90,000 seconds fall on day 2.
    const QString time = moment.played < 2 * Hour
                             ? QStringLiteral("%1:%2").arg(played / 60).arg(played % 60, 2, 10, QChar('0'))
                             : QStringLiteral("%1 h").arg(std::round(moment.played / Hour));
    return QStringLiteral("%1, day %2").arg(time).arg(int(moment.sinceStart / Day) + 1);
}

QString row(const QStringList& cells) { return "| " + cells.join(" | ") + " |\n"; }

}

const Milestones::Moment* Milestones::of(const QString& milestone) const {
    const auto found = _reached.find(milestone);
    return found == _reached.end() ? nullptr : &found->second;
}

std::vector<double> Milestones::early() const {
    // The leading 0 is the start of the game, so the wait for the first purchase counts too.
    std::vector<double> times = {0};
    std::ranges::copy_if(_purchases, std::back_inserter(times), [](double played) { return played <= 10 * Minute; });
    return times;
}

double Milestones::purchasesInALaterVisit() const {
    // Without a second visit the division below would be by zero.
    if (_purchasesAtEndOfVisit.size() < 2) return 0;
    // The noted totals are cumulative: 40, 50 and 70 with 70 purchases give (70 - 40) / 2 = 15.
    return double(_purchases.size() - _purchasesAtEndOfVisit.front()) / double(_purchasesAtEndOfVisit.size() - 1);
}

double Milestones::longestEarlyWait() const {
    const std::vector<double> times = early();
    double longest = 0;
    // Relies on purchases being recorded in order of time. The times 0, 5, 20 and 50 give 30.
    for (std::size_t i = 1; i < times.size(); ++i)
        longest = std::max(longest, times[i] - times[i - 1]);
    return longest;
}

QString Milestones::table(const std::vector<std::pair<QString, Milestones>>& players) {
    std::vector<std::pair<double, QString>> rows;
    // A milestone takes its place from the first listed player who reached it, even if a later one
    // was faster. Equal times are sorted by name.
    for (const auto& [name, player] : players)
        for (const auto& [milestone, moment] : player._reached)
            if (std::ranges::find(rows, milestone, &std::pair<double, QString>::second) == rows.end())
                rows.emplace_back(moment.played, milestone);
    std::ranges::sort(rows);

    const auto cells = [&](const QString& title, auto cellOf) {
        QStringList cells(title);
        for (const auto& [name, player] : players)
            cells << cellOf(name, player);
        return row(cells);
    };
    QString table = cells("", [](const QString& name, const Milestones&) { return name; });
    table += "|---|" + QString("---|").repeated(int(players.size())) + "\n";
    for (const auto& [played, milestone] : rows)
        table += cells(milestone, [&](const QString&, const Milestones& player) {
            // A player who never reached the milestone gets an empty cell, which keeps the columns
            // aligned.
            const Moment* moment = player.of(milestone);
            return moment ? clockOf(*moment) : QString();
        });
    // One is taken off for the start, which early() puts in front.
    table += cells("Purchases in the first 10 minutes",
                   [](const QString&, const Milestones& player) { return QString::number(player.early().size() - 1); });
    table += cells("Purchases in a later visit", [](const QString&, const Milestones& player) {
        return QString::number(std::round(player.purchasesInALaterVisit()));
    });
    table += cells("Seconds at most between the early ones", [](const QString&, const Milestones& player) {
        return QString::number(player.longestEarlyWait(), 'f', 1);
    });
    return table;
}

}
