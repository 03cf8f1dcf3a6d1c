/*
 * Shows the bonus for new levels with its price, and follows the town's level while the popup is
 * open. Taking the bonus pays it out, and closing gives it up at the second attempt; both ways end
 * in finish(), which marks the levels as settled and starts the out animation.
 */
#include "rewards/levelup/LevelUpPopupViewModel.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "core/templates/TemplateRepositories.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "rewards/levelup/LevelUpBonusService.h"
#include "state/towns/TownData.h"
#include "ui/popups/PopupCreationService.h"

#include <cmath>

namespace Quillmere {

void LevelUpPopupViewModel::Construct(TownData& town, const TownTemplateRepository& towns,
                                      const LevelUpBonusService& bonus, const CurrencyFormattingService& format,
                                      MessagingService& messages) {
    _town = &town;
    _temporary = towns.GetTemplateOfLocation(town.LocationID)->BossTownType != BossTownType::Unset;
    _trackingId = "Level Up Popup " + town.LocationID;
    _bonus = &bonus;
    _format = &format;
    _messages = &messages;
}

void LevelUpPopupViewModel::started() {
    _town->Level.observe(this, &LevelUpPopupViewModel::onLevelChange);
    showOffer();
}

/// Another level increases the bonus and its price. If the town was reset, the popup closes, for its levels no longer
/// exist.
void LevelUpPopupViewModel::onLevelChange() { _town->Level < _offeredLevel ? StartOutAnimation() : showOffer(); }

void LevelUpPopupViewModel::showOffer() {
    // Remembered so that onLevelChange() can tell a rise from a reset: after an offer at level 6,
    // level 7 renews the offer and level 1 closes the popup.
    _offeredLevel = _town->Level;
    // Rounded down for display only; the payout uses the unrounded amount. A gain of 0.9 workers
    // thus counts as 0 here and sets no text.
    const double money = std::floor(_bonus->CalculateMoneyBonus(*_town));
    const double workers = std::floor(_bonus->CalculateWorkerBonus(*_town));
    if (money > 0) _money = "+" + _format->FormatCurrency(money);
    if (workers > 0) _workers = "+" + QString::number(workers, 'f', 0);
    _costs = _bonus->CalculateDiamondCostsForBonus(*_town);
    emit changed();
}

void LevelUpPopupViewModel::take() {
    _messages->Broadcast(GeneralEvents::PopupCollectButtonTaped);
    // The payout must come before finish(), which moves the mark up to the current level and so
    // leaves no levels to pay for.
    _bonus->ApplyLevelUpBoni(*_town);
    finish();
}

void LevelUpPopupViewModel::close() {
    // The first call sets the flag, gets false back and only shows the warning. The next call gets
    // true and finishes.
    if (std::exchange(_warningDisplayedBefore, true)) return finish();
    emit changed();
}

void LevelUpPopupViewModel::finish() {
    _bonus->ResetLevelUpBoniData(*_town);
    StartOutAnimation();
}

PopupViewModel& PopupCreationService::CreateLevelUpPopup(TownData& town) { return make("LevelUpPopupLook.qml", town); }

}
