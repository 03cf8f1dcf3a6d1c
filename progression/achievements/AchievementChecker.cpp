#include "progression/achievements/AchievementChecker.h"

#include "core/configuration/Config.h"
#include "core/messages/MessageKeys.h"
#include "production/model/ProducerLevelService.h"
#include "progression/achievements/Achievements.h"
#include "progression/achievements/OnlineAchievements.h"
#include "state/ConfigService.h"
#include "state/features/BossTownDataRepository.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "world/kingdom/RegionTownsService.h"

namespace Quillmere {

AchievementChecker::AchievementChecker(Achievements& achievements, KingdomDataRepository& kingdom,
                                       BossTownDataRepository& bossTowns, const RegionTownsService& towns,
                                       const ProducerLevelService& producers, MessagingService& messages,
                                       OnlineAchievements& online, const ConfigService& config)
    : _achievements(achievements),
      _kingdom(kingdom.Data()),
      _bossTowns(bossTowns.Data()),
      _towns(towns),
      _producers(producers),
      _messages(messages),
      _online(online),
      _config(config) {}

void AchievementChecker::Initialize() {
    using A = Achievements;
    const Check buildings = follow(A::ACHIEVEMENT_BUILD_BUILDINGS, [this] { return _producers.ProducersBuilt(); });
    const Check outputLevel =
        follow(A::ACHIEVEMENT_PRODUCER_OUTPUT_LEVEL, [this] { return _producers.CurrentMaxProducerOutputLevel(); });
    onMessage<ProducerData>(ProducerEvents::ProducerOutputLevelChange, [=] { buildings(), outputLevel(); });
    onMessage<ProducerData>(ProducerEvents::ProducerTapped,
                            follow(A::ACHIEVEMENT_TAPS_ON_TAP_BUTTON, [this] { return _kingdom.TapButtonTapped; }));

    const Check towns = follow(A::ACHIEVEMENT_BUILD_TOWNS, [this] { return _towns.CurrentNumberOfBuiltTowns(); });
    const Check townLevel = follow(A::ACHIEVEMENT_LEVEL_OF_TOWN, [this] { return _towns.CurrentMaxLevelOfTowns(); });
    // TownFinishedBuilding is raised before the town counts as built, so this waits for its first level.
    onMessage<TownData>(TownEvents::TownLevelChanged, [=] { towns(), townLevel(); });
    onMessage<TownData>(TownEvents::CurrencySpent,
                        follow(A::ACHIEVEMENT_WORKERS_SPENT, [this] { return _towns.TotalWorkersSpent(); }));
    onMessage<TownData>(TownEvents::CurrencyEarned,
                        follow(A::ACHIEVEMENT_EARNED_MONEY, [this] { return _towns.TotalMoneyEarned(); }));

    followValue(A::ACHIEVEMENT_ACTION_EVENTS, _kingdom.ActionEventsPlayed);
    followValue(A::ACHIEVEMENT_KINGDOM_LEVEL, _kingdom.Level);
    for (const auto& [id, type] : {std::pair(A::ACHIEVEMENT_GRAS_BOSS_LEVEL, BossTownType::GrasSettingBoss),
                                   {A::ACHIEVEMENT_TROPICS_BOSS_LEVEL, BossTownType::TropicsSettingBoss}})
        followValue(id, _bossTowns.GetBossTownData(type).HighestLevelReached);
}

AchievementChecker::Check AchievementChecker::follow(const QString& id, std::function<double()> measure) const {
    Check check = [this, id, measure = std::move(measure)] {
        const double progress = _achievements.ProgressOf(id);
        if (progress < 0) return;
        const double value = measure();
        if (progress < value) _achievements.Report(id, value);
        if (_online.Initialized()) reportOnline(id, value);
    };
    check();
    _online.OnLoaded.add(*this, check);
    return check;
}

void AchievementChecker::reportOnline(const QString& id, double value) const {
    for (const int level : {1, 2, 3}) {
        const QString key = id + '_' + QString::number(level), onlineId = _online.GetOnlineID(key);
        const AchievementConfig* goal = _config.Config().achievements.achievements.find(key);
        const auto reported = float(_online.GetAchievementProgress(onlineId));
        if (!goal || goal->max <= 0 || reported < 0) continue;
        _online.Submit(onlineId, int(reported), int(float(std::clamp(value / goal->max, 0.0, 1.0)) * 100.f));
    }
}

template<class Record>
void AchievementChecker::onMessage(MessagingService::Key key, Check check) {
    _subscriptions.push_back(_messages.subscribe(key, [check = std::move(check)](Record&) { check(); }));
}

template<class T>
void AchievementChecker::followValue(const QString& id, const Observable<T>& value) {
    _subscriptions.push_back(value.subscribe(follow(id, [&value] { return value.get(); })));
}

}
