#include "devtools/simulation/SimulatedGame.h"
#include "devtools/simulation/SimulatedPlayer.h"
#include "engine/device/Log.h"

#include <QGuiApplication>

#include <cstdio>

/// Plays the shipped content by the rules of the game, and prints when three kinds of players reach its milestones, and
/// how the days of the usual one go. They spend diamonds on nothing but managers and watch no adverts:
/// real players are a little faster.
int main(int argc, char** argv) {
    using namespace Quillmere;
    qputenv("QT_QPA_PLATFORM", "offscreen");
    const QGuiApplication application(argc, argv);
    const int days = argc > 1 ? QString(argv[1]).toInt() : 0;
    if (days < 1) {
        std::fputs("Say for how many days: ./play --simulate 120\n", stderr);
        return 2;
    }
    Log::enable(false);
    const Habits players[] = {
        {"calm", {12, 20}, 8, 30, 2, false},
        {"usual", {8, 12.5, 17, 22}, 10, 30, 4, true},
        {"keen", {7, 10, 13, 16, 19, 22}, 15, 45, 6, true},
    };
    std::vector<std::pair<QString, Milestones>> results;
    std::vector<DiaryPage> diary;
    for (const Habits& habits : players) {
        SimulatedGame game;
        SimulatedPlayer player(game, habits);
        player.live(days);
        results.emplace_back(habits.name, player.milestones());
        if (habits.name == "usual") diary = player.diary();
    }
    std::fputs(qPrintable(Milestones::table(results)), stdout);
    std::fputs(qPrintable("\n" + DiaryPage::table(diary, {1, 2, 3, 5, 8, 11, 14, 21, 28})), stdout);
}
