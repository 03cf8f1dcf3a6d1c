#pragma once

#include "engine/events/Delegate.h"

#include <QList>
#include <QObject>
#include <QString>

namespace Quillmere {

struct PlatformAchievement {
    QString id;
    double percentCompleted = 0;
    bool completed = false;
};

struct PlatformAchievementDescription {
    QString id;
    QString title;
};

/// The services of a platform for players who sign in to it. Platforms derive from this class, which itself stands for
/// a platform without services. Every request is answered once, in a later frame, unless its listener has ended.
class GameServices {
    Q_GADGET
public:
    enum class Status { Success, NotSignedIn, Timeout, InternalError };
    Q_ENUM(Status)

    /// A saved game that was opened.
    struct SavedGame {
        QString name;
    };

    struct Player {
        QString id, name;
    };

    virtual ~GameServices() = default;

    /// When false, the game shows no control that signs in.
    virtual bool isAvailable() const { return false; }
    /// The platform's name on those controls, and the name of the icon beside it.
    virtual QString name() const { return {}; }
    virtual QString icon() const { return {}; }
    /// Starts the platform's library, with saved games enabled.
    virtual void activate() {}
    /// How many seconds the start of the game waits for one answer.
    virtual double patience() const { return 10; }

    virtual Player player() const { return {}; }
    virtual bool isSignedIn() const { return false; }
    /// Answers whether the sign-in succeeded, and otherwise the reason.
    virtual void signIn(Delegate<bool, const QString&> answer);
    virtual void signOut() {}

    virtual void loadAchievements(Delegate<const QList<PlatformAchievement>&> answer);
    virtual void loadAchievementDescriptions(Delegate<const QList<PlatformAchievementDescription>&> answer);
    virtual void reportAchievement(const QString& id, double percent, Delegate<bool> answer);
    virtual void incrementAchievement(const QString& id, int steps, Delegate<bool> answer);
    virtual void showAchievements() {}

    /// Asks the network, not a cache; of several versions the one saved last counts.
    virtual void openSavedGame(const QString& name, Delegate<Status, const SavedGame&> answer);
    virtual void readSavedGame(const SavedGame& game, Delegate<Status, const QByteArray&> answer);
    virtual void commitSavedGame(const SavedGame& game, const QByteArray& content, double playedSeconds,
                                 const QString& description, Delegate<Status, const SavedGame&> answer);
};

}
