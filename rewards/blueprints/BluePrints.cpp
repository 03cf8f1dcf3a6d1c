/*
 * Fills the blueprint screen with card ids when it is enabled and empties it when it is disabled.
 * The count of claimed blueprints is separate: it is taken once at creation and again at each
 * claim.
 */
#include "rewards/blueprints/BluePrints.h"

#include "rewards/blueprints/BluePrintService.h"

namespace Quillmere {

void BluePrints::created() {
    for (BluePrint* each : _bluePrints->All())
        each->OnClaim.add(*this, [this](BluePrint&) { countClaimed(); });
    countClaimed();
}

void BluePrints::enabled() {
    BluePrintService::List all = _bluePrints->All();
    // Blueprints with an equal index keep the order of the service.
    std::ranges::stable_sort(all, {}, [](const BluePrint* each) { return each->Config.index; });
    for (const BluePrint* each : all)
        _ids << each->Config.id;
    emit idsChanged();
}

void BluePrints::disabled() {
    _bluePrints->SetSeen();
    _ids.clear();
    emit idsChanged();
}

void BluePrints::countClaimed() {
    _claimed = int(std::ranges::count_if(_bluePrints->All(), &BluePrint::IsClaimed));
    emit claimedChanged();
}

}
