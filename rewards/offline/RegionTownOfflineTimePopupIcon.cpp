#include "rewards/offline/RegionTownOfflineTimePopupIcon.h"

#include "rewards/offline/OfflineTimeService.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "state/towns/TownData.h"

namespace Quillmere {

void RegionTownOfflineTimePopupIcon::Construct(KingdomDataRepository& kingdom, const OfflineTimeService& offlineTime) {
    _town = kingdom.Data().GetTownDataOfLocation(_locationID);
    _offlineTime = &offlineTime;
}

void RegionTownOfflineTimePopupIcon::frame(double) {
    const bool waiting = _town && _offlineTime->ShouldShowPopup(*_town->OfflineTimeEarnings);
    if (std::exchange(_waiting, waiting) != waiting) emit waitingChanged();
}

}
