/*
 * Collects the location ids of all boss towns into the list exposed to QML, then signals once.
 */
#include "events/bosstowns/BossTowns.h"

#include "events/bosstowns/BossTownService.h"
#include "state/towns/TownData.h"

namespace Quillmere {

void BossTowns::Construct(const BossTownService& service) {
    for (const TownData* town : service.GetBossTowns())
        _locationIDs << town->LocationID;
    emit locationIDsChanged();
}

}
