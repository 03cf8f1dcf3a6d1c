#include "events/wonders/model/WonderService.h"

#include "production/workers/DailyUses.h"
#include "state/features/ManagerUseData.h"
#include "state/features/OpenDonationsData.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "state/saving/DataSaveHandler.h"

namespace Quillmere {

namespace {

QString failure(const QString& what, const RequestError& error) {
    return QStringLiteral("%1. Error : Type %2 | ResponseCode %3 | Message %4 ")
        .arg(what, errorTypeName(error), QString::number(error.responsCode), error.message);
}

WonderSeasonPtr firstSeasonOf(const SeasonResponse& answer, const std::string& request) {
    if (!answer.seasons || answer.seasons->empty())
        throw std::invalid_argument("The " + request + " request returned no season data");
    return std::make_shared<WonderSeason>(answer.seasons->front());
}

/// Whether a donation that met this error has not counted. Any answer to the first request says so. Once a request has
/// remained without an answer, only the backend's own refusal does.
bool isRefused(const RequestError& error, bool mayHaveCounted) {
    if (dynamic_cast<const RequestDeclined*>(&error)) return true;
    const bool isAnswered = error.responsCode != 0 || error.errorType != RequestError::HTTPError;
    const bool isAboutRequest = error.responsCode >= 400 && error.responsCode < 500 && error.responsCode != 401;
    return mayHaveCounted ? isAboutRequest : isAnswered;
}

}

WonderService::WonderService(KingdomDataRepository& kingdom, OpenDonationsRepository& open,
                             ManagerUseDatasRepository& uses, const DailyUses& dailyUses, SeasonBackend& backend,
                             Routines& routines, DataSaveHandler& saver)
    : _kingdom(kingdom.Data()),
      _open(open.Data()),
      _uses(uses),
      _dailyUses(dailyUses),
      _backend(backend),
      _saver(saver),
      _donations(routines) {}

Async<WonderSeasonPtr> WonderService::GetCurrentSeason() {
    for (;;) {
        try {
            const SeasonResponse answer = co_await _backend.GetCurrentSeason();
            co_return firstSeasonOf(answer, "GetCurrentSeason");
        } catch (const RequestError& error) {
            Log::error(failure("Failed to load current wonderSeason", error));
        }
        co_await seconds(RetryDelay);
    }
}

Async<WonderSeasonPtr> WonderService::GetSeason(int seasonID) {
    try {
        const SeasonResponse answer = co_await _backend.GetSeason(seasonID);
        co_return firstSeasonOf(answer, "GetSeason");
    } catch (const RequestError& error) {
        const QString what = QStringLiteral("Failed to load season with ID %1").arg(seasonID);
        throw std::invalid_argument(failure(what, error).toStdString());
    }
}

Async<Rank> WonderService::GetUserRankOfSeason(int seasonID) {
    try {
        const GetRankResponse answer = co_await _backend.GetRank(seasonID);
        if (!answer.rank) throw RequestError("The answer has no rank.", 0, RequestError::InternalError);
        co_return *answer.rank;
    } catch (const RequestError& error) {
        const QString what = QStringLiteral("Failed to load user rank of Season with ID %1").arg(seasonID);
        throw std::invalid_argument(failure(what, error).toStdString());
    }
}

ManagerUseData& WonderService::GetManagerUseData() const { return _uses.GetUseData(UsageType::WonderDonate); }

bool WonderService::AreUsesLeft() const {
    return GetManagerUseData().Uses() < _dailyUses.GetUses(UsageType::WonderDonate);
}

Task<bool> WonderService::Donate(double amount, Wonder& wonder) {
    if (_kingdom.TownBuildCurrencyAmount < amount)
        throw std::invalid_argument("Not enough Building Material to donate!");
    const WonderSeasonPtr season = wonder.CurrentSeason;
    return startTask(_donations, give({season->SeasionID, amount, SeasonBackend::newKey()}, wonder, season));
}

void WonderService::ResumeDonations(Wonder& wonder) {
    for (const OpenDonation& donation : _open.Donations)
        _donations.start(resume(donation, wonder));
}

bool WonderService::IsDonating() const { return !_open.Donations.empty(); }

Async<bool> WonderService::give(OpenDonation donation, Wonder& wonder, WonderSeasonPtr season) {
    ManagerUseData& uses = GetManagerUseData();
    _kingdom.TownBuildCurrencyAmount -= donation.Amount;
    uses.SetUses(uses.Uses() + 1);
    _open.Donations.push_back(donation);
    guarded([&] { OnDonatingStarted(); });

    // The game may end before the answer. Only the saved game can settle the donation then, so it must know of it.
    bool accepted = co_await _saver.SilentSave();
    if (accepted) accepted = co_await send(donation, false);

    settle(donation, wonder, accepted);
    if (accepted) season->CurrentDonatedCurrency += donation.Amount;
    co_return accepted;
}

/// The season's score comes from the backend when the donation has finished: it may have been part of it already.
Routine WonderService::resume(OpenDonation donation, Wonder& wonder) {
    const bool accepted = co_await send(donation, true);
    settle(donation, wonder, accepted);
}

/// Whether the backend accepted. Asks again while nobody can tell.
Async<bool> WonderService::send(OpenDonation donation, bool mayHaveCounted) {
    const int score = int(std::min<double>(donation.Amount, std::numeric_limits<int>::max()));
    for (;; mayHaveCounted = true) {
        try {
            const AddScoreResponse answer = co_await _backend.AddScore(donation.SeasonID, score, donation.Key);
            if (!answer.success) throw RequestDeclined("The score was not accepted.");
            co_return true;
        } catch (const RequestError& error) {
            Log::error(
                failure(QStringLiteral("Failed to donate to wonder of season %1").arg(donation.SeasonID), error));
            if (isRefused(error, mayHaveCounted)) co_return false;
        }
        co_await seconds(RetryDelay);
    }
}

void WonderService::settle(const OpenDonation& donation, Wonder& wonder, bool accepted) {
    guarded([&] { OnDonatingFinished(accepted); });
    std::erase(_open.Donations, donation);
    if (accepted) {
        wonder.noteParticipation(donation.SeasonID);
    } else {
        _kingdom.TownBuildCurrencyAmount += donation.Amount;
        // After midnight the count has begun anew.
        ManagerUseData& uses = GetManagerUseData();
        uses.SetUses(std::max(0, uses.Uses() - 1));
    }
    _saver.Save();
}

}
