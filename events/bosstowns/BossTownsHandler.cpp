/*
 * Keeps each boss town's record in step with its town. Initialize builds one follower per town,
 * which fills unset durations, subscribes to levels and reward options, and then brings the record
 * up to date once. Later changes arrive through these observers; expiry alone is polled in Tick,
 * because the passing of time notifies nobody.
 */
#include "events/bosstowns/BossTownsHandler.h"

#include "events/bosstowns/BossTownService.h"
#include "state/ConfigService.h"
#include "state/features/BossTownData.h"
#include "state/towns/TownData.h"

#include <algorithm>

namespace Quillmere {

void BossTownsHandler::Initialize() {
    // A follower registers its own address as an observer, so it must not move; a deque leaves its
    // elements in place when it grows at the end.
    for (TownData* town : _service.GetBossTowns())
        _followers.emplace_back(*town, *_service.GetBossTownData(*town), _service, _config);
}

void BossTownsHandler::Tick() {
    for (const Follower& follower : _followers)
        follower.checkExpiry();
}

BossTownsHandler::Follower::Follower(TownData& town, BossTownData& record, const BossTownService& service,
                                     const ConfigService& config)
    : _town(town), _record(record), _service(service), _config(config) {
    // The durations must be set before a run can begin, which would otherwise be over at once.
    fillFromConfiguration();

    town.Level.observe(this, &Follower::updateLevels);
    using Options = BossTownData::ObservableOptions;
    for (const QString& option :
         {Options::RewardClaimedChange, Options::CurrentInfinitRewardLevelCondition, Options::NextSettingUnlocked})
        record.addObserver(option, this, &Follower::countRewardsToClaim);
    for (ProducerData* producer : town.GetProducerDatas())
        producer->OutputLevel.observe(this, &Follower::checkBegin);
    updateLevels();
    checkBegin();
    // The game may have ended while the player read about the reset.
    service.UnlockWonSetting(record);
}

void BossTownsHandler::Follower::fillFromConfiguration() const {
    // A negative value means not yet set. Values already in the record, even 0, are kept.
    auto& seconds = _record.TimeForNextSessionInSeconds;
    auto& repeatingFrom = _record.CurrentInfinitRewardLevelCondition;
    if (seconds < 0) seconds = _config.BossTownTimer(_record.BossTownType);
    if (repeatingFrom < 0) repeatingFrom = _config.BossTownInfiniteRewardMinLevel(_record.BossTownType);
}

void BossTownsHandler::Follower::checkBegin() const {
    const auto isBuilt = [](const ProducerData* producer) { return producer->OutputLevel >= 1; };
    // A run under way is left alone, so further upgrades do not start it again.
    if (!_record.Active && std::ranges::any_of(_town.GetProducerDatas(), isBuilt)) _service.StartBossTown(_record);
}

void BossTownsHandler::Follower::checkExpiry() const {
    if (_record.Active) _record.ReadyForReset = _record.TimeOfReset <= TimeSyncService::Instance().Now();
}

void BossTownsHandler::Follower::updateLevels() const {
    _record.CurrentBossTownLevel = _town.Level;
    // The highest level never falls: with 12 reached before and the town now at 3, it stays 12.
    _record.HighestLevelReached = std::max(_record.HighestLevelReached.get(), _town.Level.get());
    countRewardsToClaim();
}

void BossTownsHandler::Follower::countRewardsToClaim() const {
    _record.RewardsToClaim = _service.CountRewardsToClaim(_record);
}

}
