#include "events/bosstowns/BossTownReseter.h"

#include "core/time/TimeSyncService.h"
#include "events/bosstowns/BossTownService.h"
#include "state/features/BossTownData.h"
#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {

void BossTownReseter::Construct(TownData* openTown, KingdomDataRepository& kingdom, const BossTownService& service) {
    _town = openTown;
    _kingdom = &kingdom;
    _service = &service;
}

void BossTownReseter::created() {
    if (!_locationID.isEmpty()) _town = _kingdom->Data().GetTownDataOfLocation(_locationID);
    _record = _town ? _service->GetBossTownData(*_town) : nullptr;
    if (_record) _record->ReadyForReset.observe(this, &BossTownReseter::check);
}

void BossTownReseter::check() {
    if (!_record || _resetting || !isActive() || !_record->Active || !_record->ReadyForReset) return;
    _resetting = true;
    emit resetting();
    start(wait());
}

Routine BossTownReseter::wait() {
    co_await seconds(resetDelay);
    finish();
}

void BossTownReseter::leave() {
    finish();
    if (_record) _service->UnlockWonSetting(*_record);
}

void BossTownReseter::finish() {
    if (!std::exchange(_resetting, false)) return;
    if (_record->TimeOfReset <= TimeSyncService::Instance().Now())
        _service->ResetBossTown(*_town);
    else
        emit spared();
}

}
