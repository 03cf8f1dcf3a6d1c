/*
 * Turns the backend's answers into seasons and ranks, and carries donations from payment to
 * settlement. Donate checks the stock and starts give, which takes the cost and sends the
 * donation. ResumeDonations repeats those left open by an earlier run, whose cost was already
 * taken. Both ways end in settle, which books the donation or gives the cost back, and then
 * removes it from the open ones.
 */
#include "events/wonders/model/WonderService.h"

#include "events/wonders/model/DonationProtocol.h"
#include "production/workers/DailyUses.h"
#include "state/features/ManagerUseData.h"
#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {

namespace {

WonderSeasonPtr firstSeasonOf(const SeasonResponse& answer, const std::string& request) {
    // The list may be absent or empty. Later entries are ignored.
    if (!answer.seasons || answer.seasons->empty())
        throw std::invalid_argument("The " + request + " request returned no season data");
    return std::make_shared<WonderSeason>(answer.seasons->front());
}

}

WonderService::WonderService(KingdomDataRepository& kingdom, DonationProtocol& donations,
                             ManagerUseDatasRepository& uses, const DailyUses& dailyUses, SeasonBackend& backend,
                             Routines& routines)
    : _kingdom(kingdom.Data()),
      _donations(donations),
      _uses(uses),
      _dailyUses(dailyUses),
      _backend(backend),
      _routines(routines) {}

// Only failed requests are repeated here. An answer without a usable season throws another kind of
// exception, which leaves the loop and reaches the caller.
Async<WonderSeasonPtr> WonderService::GetCurrentSeason() {
    for (;;) {
        try {
            const SeasonResponse answer = co_await _backend.GetCurrentSeason();
            co_return firstSeasonOf(answer, "GetCurrentSeason");
        } catch (const RequestError& error) {
            Log::error(failureText("Failed to load current wonderSeason", error));
        }
        co_await seconds(SeasonBackend::RetryDelay);
    }
}

Async<WonderSeasonPtr> WonderService::GetSeason(int seasonID) {
    try {
        const SeasonResponse answer = co_await _backend.GetSeason(seasonID);
        co_return firstSeasonOf(answer, "GetSeason");
    } catch (const RequestError& error) {
        const QString what = QStringLiteral("Failed to load season with ID %1").arg(seasonID);
        throw std::invalid_argument(failureText(what, error).toStdString());
    }
}

Async<Rank> WonderService::GetUserRankOfSeason(int seasonID) {
    try {
        const GetRankResponse answer = co_await _backend.GetRank(seasonID);
        // Thrown as a request error so that the handler below reports it like a failed request.
        if (!answer.rank) throw RequestError("The answer has no rank.", 0, RequestError::InternalError);
        co_return *answer.rank;
    } catch (const RequestError& error) {
        const QString what = QStringLiteral("Failed to load user rank of Season with ID %1").arg(seasonID);
        throw std::invalid_argument(failureText(what, error).toStdString());
    }
}

ManagerUseData& WonderService::GetManagerUseData() const { return _uses.GetUseData(UsageType::WonderDonate); }

bool WonderService::AreUsesLeft() const {
    // With 3 uses allowed, a count of 2 leaves one more and a count of 3 none.
    return GetManagerUseData().Uses() < _dailyUses.GetUses(UsageType::WonderDonate);
}

Task<bool> WonderService::Donate(double amount, Wonder& wonder) {
    if (_kingdom.TownBuildCurrencyAmount < amount)
        throw std::invalid_argument("Not enough Building Material to donate!");
    const WonderSeasonPtr season = wonder.CurrentSeason;
    // The key is made once and stays with the donation, so every repetition carries the same one
    // and is not counted twice.
    return startTask(_routines, give({season->SeasionID, amount, SeasonBackend::newKey()}, wonder, season));
}

void WonderService::ResumeDonations(Wonder& wonder) {
    for (const OpenDonation& donation : _donations.open())
        _routines.start(resume(donation, wonder));
}

bool WonderService::IsDonating() const { return !_donations.open().empty(); }

Async<bool> WonderService::give(OpenDonation donation, Wonder& wonder, WonderSeasonPtr season) {
    ManagerUseData& uses = GetManagerUseData();
    // The cost is taken before send saves the game, so that the save with the open donation also
    // holds its payment. A resumed donation therefore takes nothing again.
    _kingdom.TownBuildCurrencyAmount -= donation.Amount;
    uses.SetUses(uses.Uses() + 1);
    guarded([&] { OnDonatingStarted(); });
    const bool accepted = co_await _donations.send(donation);
    settle(donation, wonder, accepted);
    // This is the season the donation was sent to, even if the wonder has changed seasons
    // meanwhile. The sum is provisional: 7.5 is sent as 7, and the next refresh sets the backend's
    // score.
    if (accepted) season->CurrentDonatedCurrency += donation.Amount;
    co_return accepted;
}

/// Settles a donation of an earlier run. The season's score is then loaded from the backend, for it may already have
/// included the donation.
Routine WonderService::resume(OpenDonation donation, Wonder& wonder) {
    const bool accepted = co_await _donations.sendAgain(donation);
    settle(donation, wonder, accepted);
}

void WonderService::settle(const OpenDonation& donation, Wonder& wonder, bool accepted) {
    guarded([&] { OnDonatingFinished(accepted); });
    if (accepted) {
        wonder.noteParticipation(donation.SeasonID);
    } else {
        _kingdom.TownBuildCurrencyAmount += donation.Amount;
        // After midnight the count was reset, so it must not fall below 0.
        ManagerUseData& uses = GetManagerUseData();
        // After a reset to 0, max(0, -1) leaves the count at 0.
        uses.SetUses(std::max(0, uses.Uses() - 1));
    }
    // This saves the game, so it must come last: the save then holds the booking or the refund
    // together with the removal.
    _donations.finish(donation);
}

}
