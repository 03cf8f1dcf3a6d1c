#include "world/region/RegionRevealAnimationPlayer.h"

#include "state/features/BossTownDataRepository.h"

namespace Quillmere {

void RegionRevealAnimationPlayer::started() {
    _bossTownData = &_bossTowns->Data().GetBossTownData(_bossTownType);
    _bossTownData->NextSettingUnlocked.observe(this, &RegionRevealAnimationPlayer::check);
    check();
}

void RegionRevealAnimationPlayer::check() {
    if (!_bossTownData->NextSettingUnlocked || std::exchange(_animationPlayed, true)) return;
    if (_bossTownData->RegionUnlockAnimationPlayed) return reveal();
    _bossTownData->RegionUnlockAnimationPlayed = true;
    start(revealAfterDelay());
}

Routine RegionRevealAnimationPlayer::revealAfterDelay() {
    co_await seconds(delay);
    reveal();
}

void RegionRevealAnimationPlayer::reveal() {
    _revealed = true;
    emit revealedChanged();
}

}
