#include "events/bosstowns/BossTownRewardsPopup.h"

#include "core/configuration/RewardConfig.h"
#include "events/bosstowns/BossTownService.h"
#include "rewards/displays/RewardDisplay.h"
#include "state/ConfigService.h"
#include "state/features/BossTownData.h"
#include "ui/popups/PopupCreationService.h"

#include <algorithm>

namespace Quillmere {
void BossTownRewardsPopup::Construct(BossTownData& bossTown, const ConfigService& config,
                                     const BossTownService& service, const CurrencyFormattingService& format) {
    _format = &format;
    _bossTown = &bossTown;
    _config = &config;
    _service = &service;
    bossTown.PropertyChanged.add(*this, [this](ObservableObject&, const QString&) { update(); });
    update();
}

std::vector<BossTownRewardsPopup::Entry> BossTownRewardsPopup::sortedEntries() const {
    const BossTownType type = _bossTown->BossTownType;
    std::vector<Entry> entries;
    if (const int level = _config->BossTownUnlockRegionLevel(type); level >= 0) entries.push_back({level});
    for (const auto& [level, reward] : _config->BossTownRewards(type))
        entries.push_back({level, &reward});

    // The rewards that were claimed in this run, and the next one.
    const RewardConfig& repeated = _config->BossTownInfiniteReward(type);
    const int step = _service->RepeatingRewardStep(*_bossTown);
    const int first = _config->BossTownInfiniteRewardMinLevel(type);
    const int next = std::max(first, _bossTown->CurrentInfinitRewardLevelCondition.get());
    for (int level = first; level < next; level += step)
        entries.push_back({level, &repeated, true});
    entries.push_back({next, &repeated, true});

    std::ranges::stable_sort(entries, {}, &Entry::level);
    return entries;
}

void BossTownRewardsPopup::update() {
    const auto entries = sortedEntries();
    // There always is such an entry, for the repeated reward adds the next one.
    const auto next = std::ranges::find_if(entries, [this](const Entry& entry) { return !isClaimed(entry); });
    _nextEntry = int(next - entries.begin());
    _regionLevel = _bossTown->NextSettingUnlocked ? -1 : _config->BossTownUnlockRegionLevel(_bossTown->BossTownType);
    _entries.clear();
    for (const Entry& entry : entries)
        _entries << QVariantMap{{"level", entry.level},
                                {"region", !entry.reward},
                                {"rewards", entry.reward ? RewardDisplay::Of(*entry.reward, *_format) : QVariantList()},
                                {"claimable", isClaimable(entry)},
                                {"claimed", isClaimed(entry)}};
    emit entriesChanged();
}

bool BossTownRewardsPopup::isClaimed(const Entry& entry) const {
    if (entry.repeats) return entry.level < _bossTown->CurrentInfinitRewardLevelCondition;
    return entry.reward ? _bossTown->IsRewardOfLevelClaimed(entry.level) : _bossTown->NextSettingUnlocked.get();
}

bool BossTownRewardsPopup::isClaimable(const Entry& entry) const {
    if (!entry.reward) return _service->NextSettingWaits(*_bossTown);
    return !isClaimed(entry) && _bossTown->CurrentBossTownLevel >= entry.level;
}

void BossTownRewardsPopup::claim(int index) {
    const Entry entry = sortedEntries().at(index);
    if (!isClaimable(entry)) return;
    if (!entry.reward)
        _service->UnlockNextSetting(*_bossTown);
    else if (entry.repeats)
        _service->ClaimInfiniteBossTownReward(*_bossTown, entry.level);
    else
        _service->ClaimBossTownReward(*_bossTown, entry.level);
}

PopupViewModel& PopupCreationService::CreateBossTownRewardsPopup(BossTownData& bossTown) {
    return make("BossTownRewardsPopupLook.qml", bossTown);
}

}
