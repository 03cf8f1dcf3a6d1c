/*
 * Plays a platform's game services on top of a folder: an achievement's file holds its percentage
 * as text, a saved game's file its content. Files are read and written within the call itself, and
 * only the answer waits, through answerNextFrame. The sign-in is a flag in memory, so a new object
 * starts signed out.
 */
#include "devtools/standins/TestPlatform.h"

#include "engine/storage/Preferences.h"
#include "progression/achievements/OnlineAchievements.h"

#include <QStandardPaths>

namespace Quillmere {

namespace {

Routine inNextFrame(std::function<void()> action) {
    co_await nextFrame();
    action();
}

QString sharedPlatformFolder() {
    return QStandardPaths::writableLocation(QStandardPaths::GenericCacheLocation) + "/fernhallow-test-platform";
}

}

TestPlatform::TestPlatform(const Preferences& preferences, Routines& routines)
    : _folder(preferences.read("testPlatform", sharedPlatformFolder())), _routines(routines) {}

// The Args are deduced from the delegate alone, since decay_t hides them in the values. That is
// why callers can pass {} or {name} for a value.
template<class... Args>
void TestPlatform::answerNextFrame(Delegate<Args...> answer, std::decay_t<Args>... values) {
    _routines.start(inNextFrame([=] {
        // The values are copies, as the caller's arguments may be gone by then. Whether the
        // delegate is over is asked only now, because that can change during the wait.
        if (!answer.over()) answer(values...);
    }));
}

void TestPlatform::signIn(Delegate<bool, const QString&> answer) {
    _routines.start(inNextFrame([this] { _signedIn = true; }));
    answerNextFrame(answer, true, {});
}

void TestPlatform::loadAchievements(Delegate<const QList<PlatformAchievement>&> answer) {
    QList<PlatformAchievement> list;
    for (const auto& [key, id] : OnlineAchievements::ShippedIds())
        list.append({id, percentOf(id), percentOf(id) >= 100});
    answerNextFrame(answer, list);
}

void TestPlatform::loadAchievementDescriptions(Delegate<const QList<PlatformAchievementDescription>&> answer) {
    QList<PlatformAchievementDescription> list;
    for (const auto& [key, id] : OnlineAchievements::ShippedIds())
        list.append({id, key});
    answerNextFrame(answer, list);
}

void TestPlatform::reportAchievement(const QString& id, double percent, Delegate<bool> answer) {
    // Only the upper end is capped: 130 is stored as 100, but a lower percentage replaces a higher
    // one.
    _folder.write(id, QByteArray::number(std::min(percent, 100.0)));
    answerNextFrame(answer, true);
}

void TestPlatform::incrementAchievement(const QString& id, int steps, Delegate<bool> answer) {
    // Steps are percentage points: 40 and 25 steps make 65. Without a file the count starts from
    // 0.
    reportAchievement(id, percentOf(id) + steps, answer);
}

void TestPlatform::showAchievements() {
    QStringList lines;
    for (const auto& [key, id] : OnlineAchievements::ShippedIds())
        lines << QString("%1: %2 %").arg(key).arg(percentOf(id));
    OnShowAchievements(lines);
}

void TestPlatform::openSavedGame(const QString& name, Delegate<Status, const SavedGame&> answer) {
    answerNextFrame(answer, _signedIn ? Status::Success : Status::NotSignedIn, {name});
}

void TestPlatform::readSavedGame(const SavedGame& game, Delegate<Status, const QByteArray&> answer) {
    // A game that has no file yet is read with success too, as empty content.
    answerNextFrame(answer, Status::Success, contentOf(game.name));
}

void TestPlatform::commitSavedGame(const SavedGame& game, const QByteArray& content, double, const QString&,
                                   Delegate<Status, const SavedGame&> answer) {
    _folder.write(game.name, content, DataFolder::Readers::Nobody);
    answerNextFrame(answer, Status::Success, game);
}

}
