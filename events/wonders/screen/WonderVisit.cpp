#include "events/wonders/screen/WonderVisit.h"

#include "events/wonders/model/WonderRepository.h"
#include "events/wonders/model/WonderService.h"
#include "events/wonders/model/WonderViewModel.h"
#include "state/features/WonderData.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

void WonderVisit::Construct(WonderRepository& wonders, WonderService& service, WonderViewModel& viewModel,
                            PopupCreationService& popups, PopupHandler& popupHandler) {
    _wonders = &wonders;
    _service = &service;
    _viewModel = &viewModel;
    _popups = &popups;
    _popupHandler = &popupHandler;
}

Routine WonderVisit::visit() {
    Wonder* wonder = co_await _wonders->GetWonder();
    wonder->Data.WonderViewOpened = true;
    _viewModel->selectCurrentSeason();
    _wonders->UpdateCurrentSeason();
    for (;;) {
        co_await until([&] { return isRewardDue(*wonder); });
        const bool offered = co_await offerReward(*wonder->seasonToReward());
        if (!offered) co_await seconds(SeasonBackend::RetryDelay);
    }
}

bool WonderVisit::isRewardDue(const Wonder& wonder) const {
    // A pending donation delays the popup: if it were accepted after the season's reward was paid, the reward would be
    // paid again.
    return !_popup && !_service->IsDonating() && _viewModel->isScreenOpen() && wonder.seasonToReward();
}

Async<bool> WonderVisit::offerReward(int seasonID) {
    try {
        const WonderSeasonPtr season = co_await _service->GetSeason(seasonID);
        const Rank rank = co_await _service->GetUserRankOfSeason(seasonID);
        _popup = &_popups->CreateWonderRewardPopup(season, rank.rank);
        _popupHandler->RequestDisplayPopup(*_popup);
        co_return true;
    } catch (const std::exception& error) {
        Log::error(error.what());
        co_return false;
    }
}

}
