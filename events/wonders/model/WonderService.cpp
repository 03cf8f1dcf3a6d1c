#include "events/wonders/model/WonderService.h"

#include "production/workers/DailyUses.h"
#include "state/features/ManagerUseData.h"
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

}

WonderService::WonderService(KingdomDataRepository& kingdom, ManagerUseDatasRepository& uses,
                             const DailyUses& dailyUses, SeasonBackend& backend, Routines& routines,
                             DataSaveHandler* saver)
    : _kingdom(kingdom.Data()),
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
    return startTask(_donations, settle(amount, wonder, wonder.CurrentSeason));
}

Async<bool> WonderService::settle(double amount, Wonder& wonder, WonderSeasonPtr season) {
    ManagerUseData& uses = GetManagerUseData();
    _kingdom.TownBuildCurrencyAmount -= amount;
    uses.SetUses(uses.Uses() + 1);
    ++_donationsUnderWay;
    guarded([&] { OnDonatingStarted(); });

    const bool accepted = co_await send(season->SeasionID, amount);

    --_donationsUnderWay;
    guarded([&] { OnDonatingFinished(accepted); });
    if (accepted) {
        wonder.noteParticipation(season->SeasionID);
        season->CurrentDonatedCurrency += amount;
    } else {
        _kingdom.TownBuildCurrencyAmount += amount;
        // After midnight the count has begun anew.
        uses.SetUses(std::max(0, uses.Uses() - 1));
    }
    // The backend keeps the score for good, so the saved game must not keep the material.
    if (accepted && _saver) _saver->Save();
    co_return accepted;
}

Async<bool> WonderService::send(int seasonID, double amount) {
    try {
        const int score = int(std::min<double>(amount, std::numeric_limits<int>::max()));
        const AddScoreResponse answer = co_await _backend.AddScore(seasonID, score);
        if (!answer.success) throw RequestError("The score was not accepted.");
        co_return true;
    } catch (const RequestError& error) {
        Log::error(failure(QStringLiteral("Failed to donate to wonder of season %1").arg(seasonID), error));
        co_return false;
    }
}

}
