/*
 * Turns the pages of a simulated game into a Markdown table with a row for each figure and a
 * column for each chosen day. Every line, including the heading, goes through the same helper,
 * which leaves out days that were not played, so the columns stay aligned.
 */
#include "devtools/simulation/Diary.h"

#include <QStringList>

#include <algorithm>
#include <functional>

namespace Quillmere {

// The events are taken by value because the search for the median reorders them.
double DiaryPage::usualEvent(std::vector<double> events) {
    if (events.empty()) return 0;
    // With an even count this is the upper of the two middle values: 1, 3, 5 and 10 give index 2,
    // so 5.
    const auto middle = events.begin() + std::ssize(events) / 2;
    // Only the middle element is sure to land in its sorted place, which is all that is needed
    // here.
    std::ranges::nth_element(events, middle);
    return *middle;
}

QString DiaryPage::table(const std::vector<DiaryPage>& pages, const std::vector<int>& days) {
    const auto whole = [](double number) { return QString::number(qRound64(number)); };
    const auto percent = [](double share) { return QString::number(100 * share, 'f', 1) + " %"; };
    // The order here is the order in the table. Averages are divided as doubles before rounding,
    // so 7 purchases in 2 visits show as 4. The divisions need a page with at least one visit and
    // some played time.
    const std::pair<const char*, std::function<QString(const DiaryPage&)>> rows[] = {
        {"Towns", [&](const DiaryPage& page) { return whole(page.towns); }},
        {"Levels of all towns", [&](const DiaryPage& page) { return whole(page.levels); }},
        {"Income in a second", [&](const DiaryPage& page) { return QString::number(page.income, 'g', 3); }},
        {"Purchases in a visit", [&](const DiaryPage& page) { return whole(double(page.purchases) / page.visits); }},
        {"Purchases in the busiest visit", [&](const DiaryPage& page) { return whole(page.mostPurchases); }},
        {"Levels that managers bought", [&](const DiaryPage& page) { return whole(page.managed); }},
        {"Time with nothing to buy", [&](const DiaryPage& page) { return percent(page.idle / page.played); }},
        {"New things", [&](const DiaryPage& page) { return whole(page.firsts); }},
        {"Visits with something new",
         [&](const DiaryPage& page) { return QString("%1 of %2").arg(page.visitsWithFirsts).arg(page.visits); }},
        {"Events", [&](const DiaryPage& page) { return whole(double(page.events.size())); }},
        {"Seconds of income from one", [&](const DiaryPage& page) { return whole(usualEvent(page.events)); }},
        {"Blueprint parts", [&](const DiaryPage& page) { return whole(page.parts); }},
        {"Finished blueprints", [&](const DiaryPage& page) { return whole(page.bluePrints); }},
        {"Glory from blueprints", [&](const DiaryPage& page) { return percent(page.bluePrintGlory); }},
        {"Given to the wonder", [&](const DiaryPage& page) { return whole(page.donated); }},
        {"Building material", [&](const DiaryPage& page) { return whole(page.material); }},
        {"Diamonds", [&](const DiaryPage& page) { return whole(page.diamonds); }},
    };
    // With five pages, the days 1, 3 and 7 give two cells after the title.
    const auto row = [&](const QString& title, auto cellOf) {
        QStringList cells(title);
        for (const int day : days)
            if (day <= int(pages.size())) cells << cellOf(day);
        return "| " + cells.join(" | ") + " |\n";
    };
    QString table = row("", [](int day) { return QStringLiteral("Day %1").arg(day); });
    table += row("---", [](int) { return QStringLiteral("---"); });
    // The index cannot pass the last page, since row() calls cellOf only for days that have one.
    for (const auto& [title, cellOf] : rows)
        table += row(title, [&](int day) { return cellOf(pages[day - 1]); });
    return table;
}

}
