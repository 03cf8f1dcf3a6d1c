#pragma once

#include <QString>

#include <vector>

namespace Quillmere {

/// A day of play: what happened, and how the kingdom stood in the evening.
struct DiaryPage {
    double played = 0; ///< seconds
    double idle = 0;   ///< of those, seconds in which no town had anything to buy soon
    int visits = 0;
    int purchases = 0;     ///< taps: what a manager buys at once counts as one
    int mostPurchases = 0; ///< in one visit
    int managed = 0;       ///< levels that managers bought
    int firsts = 0;        ///< buildings, towns, blueprints, grades of the wonder and prizes of boss towns
    int visitsWithFirsts = 0;
    std::vector<double> events; ///< what each action event paid, in seconds of the town's income

    int towns = 0;
    int levels = 0;
    double income = 0;
    int parts = 0;
    int bluePrints = 0;
    double bluePrintGlory = 0; ///< the share of all glory that comes from blueprints
    double donated = 0;
    double material = 0;
    double diamonds = 0;

    /// The median, which the best and the worst events do not change.
    static double usualEvent(std::vector<double> events);
    /// One column for each of the days, which count from 1.
    static QString table(const std::vector<DiaryPage>& pages, const std::vector<int>& days);
};

}
