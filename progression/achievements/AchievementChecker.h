#pragma once

#include "core/messages/MessagingService.h"
#include "core/observable/Observable.h"

#include <QString>

namespace Quillmere {

class Achievements;
class BossTownDataRepository;
class BossTownDatas;
class ConfigService;
class KingdomData;
class KingdomDataRepository;
class OnlineAchievements;
class ProducerLevelService;
class RegionTownsService;

/// Measures the player's progress towards each goal, at the start and whenever it may have changed.
class AchievementChecker : public Listener {
public:
    AchievementChecker(Achievements& achievements, KingdomDataRepository& kingdom, BossTownDataRepository& bossTowns,
                       const RegionTownsService& towns, const ProducerLevelService& producers,
                       MessagingService& messages, OnlineAchievements& online, const ConfigService& config);

    void Initialize();

private:
    using Check = std::function<void()>;

    /// Measures now and whenever the platform's list has loaded. Returns the function that measures again.
    Check follow(const QString& id, std::function<double()> measure) const;
    void reportOnline(const QString& id, double value) const;
    template<class Record>
    void onMessage(MessagingService::Key key, Check check);
    /// Measures a value of a record now and after every change.
    template<class T>
    void followValue(const QString& id, const Observable<T>& value);

    Achievements& _achievements;
    KingdomData& _kingdom;
    BossTownDatas& _bossTowns;
    const RegionTownsService& _towns;
    const ProducerLevelService& _producers;
    MessagingService& _messages;
    OnlineAchievements& _online;
    const ConfigService& _config;
    std::vector<Subscription> _subscriptions;
};

}
