#pragma once

#include "engine/events/Event.h"
#include "engine/platform/GameServices.h"
#include "engine/routines/Routine.h"
#include "engine/storage/Folder.h"

namespace Quillmere {

class Preferences;

/// Stands in for a platform's game services. Its one player always signs in, and every answer comes a frame later.
/// Saved games and achievements are files in a folder that all games on this machine share, unless the preference
/// "testPlatform" names another.
class TestPlatform : public GameServices {
public:
    TestPlatform(const Preferences& preferences, Routines& routines);

    /// The platform's list of achievements is to be shown, as lines of text.
    Event<const QStringList&> OnShowAchievements;

    bool isAvailable() const override { return true; }
    QString name() const override { return "Test platform"; }
    QString icon() const override { return "cloud"; }
    Player player() const override { return {"test-player", "Test player"}; }
    bool isSignedIn() const override { return _signedIn; }
    void signIn(Delegate<bool, const QString&> answer) override;
    void signOut() override { _signedIn = false; }

    void loadAchievements(Delegate<const QList<PlatformAchievement>&> answer) override;
    void loadAchievementDescriptions(Delegate<const QList<PlatformAchievementDescription>&> answer) override;
    void reportAchievement(const QString& id, double percent, Delegate<bool> answer) override;
    void incrementAchievement(const QString& id, int steps, Delegate<bool> answer) override;
    void showAchievements() override;

    void openSavedGame(const QString& name, Delegate<Status, const SavedGame&> answer) override;
    void readSavedGame(const SavedGame& game, Delegate<Status, const QByteArray&> answer) override;
    void commitSavedGame(const SavedGame& game, const QByteArray& content, double playedSeconds,
                         const QString& description, Delegate<Status, const SavedGame&> answer) override;

private:
    template<class... Args>
    void answerNextFrame(Delegate<Args...> answer, std::decay_t<Args>... values);
    QByteArray contentOf(const QString& file) const { return _folder.has(file) ? _folder.read(file) : QByteArray(); }
    double percentOf(const QString& id) const { return contentOf(id).toDouble(); }

    DataFolder _folder;
    RoutineOwner _routines;
    bool _signedIn = false;
};

}
