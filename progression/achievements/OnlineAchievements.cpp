#include "progression/achievements/OnlineAchievements.h"

#include "engine/data/GeneralForm.h"
#include "engine/device/Log.h"
#include "engine/storage/Folder.h"
#include "online/account/SocialUser.h"

namespace Quillmere {

OnlineAchievements::IdTable OnlineAchievements::ShippedIds() {
    return fromJson<IdTable>(ShippedFolder().read("platform-achievements.json"));
}

void OnlineAchievements::Initialize() {
    if (!_user) return;
    _ids = ShippedIds();
    _user->addObserver("SignedIn", this, &OnlineAchievements::followSignIn);
    followSignIn();
}

void OnlineAchievements::followSignIn() {
    _initialized = false;
    if (_user->SignedIn()) LoadAchievements();
}

void OnlineAchievements::LoadAchievements() {
    const auto takeList = [this](const QList<PlatformAchievement>& list) {
        if (list.isEmpty() || !_user->SignedIn()) return;
        _achievements = list;
        finishLoading();
    };
    const auto takeDescriptions = [this](const QList<PlatformAchievementDescription>& descriptions) {
        if (!descriptions.isEmpty() && _initialized) finishLoading();
    };
    try {
        _platform.loadAchievements({*this, takeList});
        _platform.loadAchievementDescriptions({*this, takeDescriptions});
    } catch (const std::exception& error) {
        Log::error(QString("Failed to load achievements or achievement descriptions! ") + error.what());
    }
}

void OnlineAchievements::finishLoading() {
    Log::info(QString("ACHIEVEMENTS successfully initialized %1 achievements").arg(_achievements.size()));
    _initialized = true;
    OnLoaded();
}

QString OnlineAchievements::GetOnlineID(const QString& key) const {
    const QString* id = _ids.find(key.toLower());
    return id ? *id : QString();
}

double OnlineAchievements::GetAchievementProgress(const QString& id) const {
    const auto record = std::ranges::find(_achievements, id, &PlatformAchievement::id);
    if (record == _achievements.end()) return -1;
    return record->completed ? 100 : record->percentCompleted;
}

void OnlineAchievements::Submit(const QString& id, int oldProgress, int newProgress) {
    const auto record = std::ranges::find(_achievements, id, &PlatformAchievement::id);
    if (oldProgress >= newProgress || record == _achievements.end()) return;
    Log::info(QString("ACHIEVEMENTS - OnlineAchievements Submit : id %1 | achievement ID %1 | achievement Progress %2 "
                      "| oldProgress %3 | newProgress %4")
                  .arg(id)
                  .arg(record->percentCompleted)
                  .arg(oldProgress)
                  .arg(newProgress));
    if (record->completed) return;
    _platform.incrementAchievement(id, newProgress - oldProgress, {this, &OnlineAchievements::onReport});
    record->percentCompleted = newProgress;
}

void OnlineAchievements::ReportProgress(const QString& id, double progress) {
    _platform.reportAchievement(id, progress, {this, &OnlineAchievements::onReport});
}

}
