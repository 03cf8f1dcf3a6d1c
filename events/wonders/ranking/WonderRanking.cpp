#include "events/wonders/ranking/WonderRanking.h"

#include "events/wonders/model/WonderService.h"
#include "events/wonders/model/WonderViewModel.h"
#include "online/social/SocialConnectsService.h"

namespace Quillmere {

namespace {

void logRankAnswer(const QString& request, const auto& answer) {
    Log::info(request + " : " + (answer.success ? "True" : "False") + answer.ToString());
}

void logRankFailure(const QString& request, const RequestError& error) {
    Log::error(request + " : " + QString::number(error.responsCode) + " " + error.body);
}

}

void WonderRanking::Construct(SeasonBackend& backend, WonderViewModel& viewModel, WonderService& service,
                              const Localizer& localizer) {
    _backend = &backend;
    _viewModel = &viewModel;
    _service = &service;
    _localizer = &localizer;
}

void WonderRanking::created() {
    _viewModel->CurrentSelectedSeason.observe(*this, [this] {
        setMine({});
        Reload();
    });
    _service->OnDonatingFinished.add(*this, [this](bool) { Reload(); });
}

Async<QVariantList> WonderRanking::LoadItems(int startIndex, int number) {
    // The list is loaded again when a season is selected.
    if (!_viewModel->CurrentSelectedSeason.get()) co_return QVariantList();
    const int seasonID = _viewModel->CurrentSelectedSeason.get()->SeasionID;
    // The rows contain no account ids, so the player's own row is found by its rank, which must be as current as the
    // page.
    co_await LoadMyInfo(seasonID);
    Log::info(QStringLiteral("Trying to load ranks for season %1").arg(seasonID));
    try {
        const GetRanksResponse answer = co_await _backend->GetRanks(seasonID, startIndex, number);
        logRankAnswer("Get Ranks", answer);
        QVariantList rows;
        for (const Rank& record : answer.ranks.value_or(std::vector<Rank>())) {
            WonderRankingItemArgs row = CreateRankingArgsFromResponse(record, startIndex + rows.size() + 1);
            row.IsMyRanking = _mine.BuildingMaterial != 0 && row.Rank == _mine.Rank;
            rows << QVariant::fromValue(row);
        }
        co_return rows;
    } catch (const RequestError& error) {
        logRankFailure("Get Ranks", error);
        throw;
    }
}

Routine WonderRanking::LoadMyInfo(int seasonID) {
    try {
        const GetRankResponse answer = co_await _backend->GetRank(seasonID);
        logRankAnswer("Get Rank", answer);
        const Rank record = answer.rank.value_or(Rank());
        WonderRankingItemArgs mine = CreateRankingArgsFromResponse(record, qint64(std::max(record.rank, 0)) + 1);
        mine.IsMyRanking = true;
        setMine(mine);
    } catch (const RequestError& error) {
        logRankFailure("Get my rank", error);
    }
}

WonderRankingItemArgs WonderRanking::CreateRankingArgsFromResponse(const Rank& record, qint64 position) const {
    return {position, SocialConnectsService::GetNameFromBackendName(record.userName, *_localizer), record.level,
            record.score, record.imageURL};
}

void WonderRanking::setMine(const WonderRankingItemArgs& mine) {
    if (std::exchange(_mine, mine) != mine) emit mineChanged();
}

}
