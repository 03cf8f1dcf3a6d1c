#include "world/region/RegionRevealAnimationPlayer.h"

#include "state/BossTownDataRepository.h"

namespace Quillmere {

void RegionRevealAnimationPlayer::started() {
    _bossTownData = &_bossTowns->Data().GetBossTownData(_bossTownType);
    _bossTownData->addObserver(BossTownData::ObservableOptions::NextSettingUnlocked, this,
                               &RegionRevealAnimationPlayer::check);
    check();
}

void RegionRevealAnimationPlayer::check() {
    if (!_bossTownData->NextSettingUnlocked || std::exchange(_animationPlayed, true)) return;
    start(reveal(_bossTownData->RegionUnlockAnimationPlayed));
}

Routine RegionRevealAnimationPlayer::reveal(bool immediate) {
    _bossTownData->RegionUnlockAnimationPlayed = true;
    co_await seconds(immediate ? 0 : _delay);
    _immediate = immediate;
    _revealed = true;
    emit revealedChanged();
}

}
