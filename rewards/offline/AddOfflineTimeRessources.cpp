/*
 * Decides how the stored earnings of the open town reach the player. The check runs at the start
 * and after each change event for this town, and it either removes the popup, starts a delayed
 * payment or requests a popup. The popup pays by itself, so pay() steps back as soon as one
 * exists.
 */
#include "rewards/offline/AddOfflineTimeRessources.h"

#include "core/templates/TemplateRepositories.h"
#include "core/time/TimeSyncService.h"
#include "rewards/offline/OfflineTimeService.h"
#include "state/features/BossTownDataRepository.h"
#include "state/towns/TownData.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

void AddOfflineTimeRessources::Construct(TownData& town, OfflineTimeService& offlineTime, PopupCreationService& popups,
                                         PopupHandler& popupHandler, const TownTemplateRepository& templates,
                                         BossTownDataRepository& bossTowns) {
    _town = &town;
    _offlineTime = &offlineTime;
    _popups = &popups;
    _popupHandler = &popupHandler;
    const TownTemplate* found = templates.GetTemplateOfLocation(town.LocationID);
    // Without a template or a boss type `_bossTown` stays null, and isRunOver() is then false.
    if (found && found->BossTownType != BossTownType::Unset)
        _bossTown = &bossTowns.Data().GetBossTownData(found->BossTownType);
}

void AddOfflineTimeRessources::created() {
    _offlineTime->OnOfflineTimeChange.add(*this, [this](const TownData& town) {
        if (&town == _town) check();
    });
}

void AddOfflineTimeRessources::check() {
    OfflineTimeData& earnings = *_town->OfflineTimeEarnings;
    if (earnings.IsEmpty()) {
        // AddEarnings counts seconds even where nothing was earned. Clearing drops them, or they
        // would count towards the minimum for the next popup.
        earnings.Clear();
        _popupHandler->RemovePopup(_currentPopup.get());
    } else if (!_offlineTime->ShouldShowPopup(earnings)) {
        start(pay());
    } else if (!_currentPopup && !isRunOver()) {
        _currentPopup = &_popups->CreateOfflineTimePopup(*_town);
        _popupHandler->RequestDisplayPopup(*_currentPopup);
    }
}

/// Whether the boss town's run is over, so that a reset is about to remove the earnings.
bool AddOfflineTimeRessources::isRunOver() const {
    return _bossTown && _bossTown->Active && _bossTown->TimeOfReset <= TimeSyncService::Instance().Now();
}

// If two of these wait at once, the first pays the whole sum and clears it, and the other finds
// nothing and ends.
Routine AddOfflineTimeRessources::pay() {
    co_await seconds(addEarningsDelay);
    // More earnings may have been added during the delay, which are then paid by the popup.
    if (_currentPopup || _town->OfflineTimeEarnings->IsEmpty()) co_return;
    _offlineTime->GrantEarnings(*_town);
    emit paid();
}

}
