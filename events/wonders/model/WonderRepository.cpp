/*
 * Loads the wonder once and keeps its seasons up to date. GetWonder starts one shared load, which
 * fetches the current season, tries the one before it and then resumes open donations. Afterwards
 * Tick watches for the season's end and fetches the next, while each finished donation triggers a
 * refresh. The current season is requested until it is usable, whereas a former one may be
 * missing.
 */
#include "events/wonders/model/WonderRepository.h"

#include "core/time/TimeSyncService.h"
#include "events/wonders/model/WonderService.h"
#include "state/ConfigService.h"
#include "state/features/WonderData.h"

namespace Quillmere {

WonderRepository::WonderRepository(const ConfigService& config, WonderDataRepository& data, WonderService& service,
                                   Routines& routines)
    : _config(config), _data(data), _service(service), _routines(routines) {
    service.OnDonatingFinished.add(*this, [this](bool) { UpdateCurrentSeason(); });
}

Task<Wonder*> WonderRepository::GetWonder() {
    // The task is kept, so those who ask during or after loading share it.
    if (!_loading) _loading = startTask(_routines, LoadWonder());
    return *_loading;
}

Async<Wonder*> WonderRepository::LoadWonder() {
    const WonderSeasonPtr current = co_await usableCurrentSeason();
    WonderSeasonPtr former;
    if (current->SeasionID > 0) former = co_await seasonOrNone(current->SeasionID - 1);
    // A new season object counts as running, so the former one must be corrected by its end date.
    if (former) former->Running = former->SeasionEndDate.get() > TimeSyncService::Instance().Now();
    _wonder = std::make_unique<Quillmere::Wonder>(current, former, _data.Data(), _config.WonderConfig());
    // The saved game may be older than the player's last donation.
    if (current->CurrentDonatedCurrency > 0 && current->SeasionEndDate.get() > TimeSyncService::Instance().Now())
        _wonder->noteParticipation(current->SeasionID);
    // This must come after the wonder is stored, for settling a donation raises an event whose
    // refresh does nothing without it.
    _service.ResumeDonations(*_wonder);
    co_return _wonder.get();
}

void WonderRepository::Tick() {
    if (!_wonder) return;
    WonderSeason& season = *_wonder->CurrentSeason.get();
    if (!season.Running || season.SeasionEndDate.get() > TimeSyncService::Instance().Now()) return;
    // Clearing this first makes the next ticks return early, so one ended season starts one
    // update.
    season.Running = false;
    _routines.start(UpdateWonder());
}

Routine WonderRepository::UpdateWonder() {
    Log::info("Load new Wonder season.");
    const WonderSeasonPtr ended = _wonder->CurrentSeason;
    WonderSeasonPtr next = co_await usableCurrentSeason();
    while (next->SeasionID == ended->SeasionID) {
        Log::info("Season did not change, yet. I'll poke again in a few seconds.");
        co_await seconds(_random.between(0.5, 2.5));
        next = co_await usableCurrentSeason();
    }
    // The former season is set first, so observers of the current one already find it.
    _wonder->FormerSeason = ended;
    _wonder->CurrentSeason = next;
    Log::info(QStringLiteral("Finished loading new Wonder season.\nold: %1\nnew:%2")
                  .arg(ended->SeasionID)
                  .arg(next->SeasionID));
}

void WonderRepository::UpdateCurrentSeason() {
    if (!_wonder) return;
    // A running request is stopped, for its older answer must not arrive after the newer one.
    _refreshing.stop();
    _refreshing = _routines.start(refresh());
}

Routine WonderRepository::refresh() {
    // This pointer keeps the season that was asked about, even if the wonder changes to the next
    // one during the request.
    const WonderSeasonPtr season = _wonder->CurrentSeason;
    WonderSeasonPtr newer = co_await usableCurrentSeason();
    // The backend may already have another season, if an operator has ended this one early.
    if (newer->SeasionID != season->SeasionID) newer = co_await seasonOrNone(season->SeasionID);
    if (newer && newer->SeasionID == season->SeasionID) season->follow(*newer);
}

Async<WonderSeasonPtr> WonderRepository::usableCurrentSeason() {
    for (;;) {
        try {
            co_return co_await _service.GetCurrentSeason();
        } catch (const std::exception& error) {
            Log::error(error.what());
        }
        // The pause stands after the handler because C++ forbids co_await inside a catch block.
        co_await seconds(SeasonBackend::RetryDelay);
    }
}

Async<WonderSeasonPtr> WonderRepository::seasonOrNone(int seasonID) {
    try {
        co_return co_await _service.GetSeason(seasonID);
    } catch (const std::exception& error) {
        Log::warning(error.what());
        co_return nullptr;
    }
}

}
