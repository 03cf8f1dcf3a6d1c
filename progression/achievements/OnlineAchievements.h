#pragma once

#include "engine/data/OrderedMap.h"
#include "engine/events/Event.h"
#include "engine/platform/GameServices.h"

namespace Quillmere {

class SocialUser;

/// The platform's copy of the goals: one achievement for each level of a goal, counted in whole percent.
class OnlineAchievements : public Listener {
public:
    /// The platform's id for each goal and level, which are given in lower case, such as "buildtowns_2".
    using IdTable = OrderedMap<QString, QString>;
    static IdTable ShippedIds();

    /// Without a user, as in the simulation, the player counts as signed out.
    OnlineAchievements(GameServices& platform, SocialUser* user) : _platform(platform), _user(user) {}

    /// Loads now if the player is signed in, and at every sign-in.
    void Initialize();
    /// The list has arrived, and the player has not signed out since.
    bool Initialized() const { return _initialized; }
    /// Raised for the list, and again for descriptions that come after it.
    Event<> OnLoaded;

    /// The platform's id; empty for an unknown key.
    QString GetOnlineID(const QString& key) const;
    /// The progress in percent; -1 when the platform's list does not contain the id.
    double GetAchievementProgress(const QString& id) const;
    /// Sends the difference as an increment.
    void Submit(const QString& id, int oldProgress, int newProgress);
    void ReportProgress(const QString& id, double progress);
    void UnlockAchievement(const QString& id) { ReportProgress(id, 100); }

private:
    void followSignIn();
    void LoadAchievements();
    void finishLoading();
    void onReport(bool /*accepted*/) {}

    GameServices& _platform;
    SocialUser* _user;
    IdTable _ids;
    QList<PlatformAchievement> _achievements;
    bool _initialized = false;
};

}
