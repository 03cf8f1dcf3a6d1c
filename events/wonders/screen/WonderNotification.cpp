#include "events/wonders/screen/WonderNotification.h"

#include "events/wonders/model/WonderRepository.h"
#include "state/features/WonderData.h"

namespace Quillmere {

void WonderNotification::frame(double) {
    const Wonder* wonder = _wonders ? _wonders->Wonder() : nullptr;
    if (!wonder) return;
    const bool waiting = !wonder->Data.WonderViewOpened || wonder->seasonToReward();
    if (_loaded && waiting == _waiting) return;
    _loaded = true;
    _waiting = waiting;
    emit changed();
}

}
