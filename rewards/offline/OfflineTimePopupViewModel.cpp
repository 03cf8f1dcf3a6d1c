/*
 * Shows what a town has stored and pays it when the player leaves the popup. The figures follow
 * the service's event, while frame() looks for changes that come without one. A boost pays ahead
 * of the closing and keeps the paid amounts in `_given`; the figures are then their sum with
 * whatever has been stored since, and close() pays just that rest.
 */
#include "rewards/offline/OfflineTimePopupViewModel.h"

#include "production/currencies/HeldCounters.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "production/formatting/TimeFormattingService.h"
#include "rewards/bonuses/PremiumTimeService.h"
#include "rewards/offline/OfflineTimeService.h"
#include "state/ConfigService.h"
#include "state/towns/TownData.h"
#include "ui/popups/PopupCreationService.h"

#include <cmath>

namespace Quillmere {

void OfflineTimePopupViewModel::Construct(TownData& town, OfflineTimeService& offlineTime,
                                          const PremiumTimeService& premium, const ConfigService& config,
                                          const CurrencyFormattingService& format,
                                          const TimeFormattingService& timeFormat, HeldCounters& counters) {
    _town = &town;
    _offlineTime = &offlineTime;
    _premium = &premium;
    _config = &config;
    _format = &format;
    _timeFormat = &timeFormat;
    _counters = &counters;
}

void OfflineTimePopupViewModel::created() {
    _offlineTime->OnOfflineTimeChange.add(*this, [this](const TownData& town) {
        if (&town == _town) updateUI();
    });
}

void OfflineTimePopupViewModel::frame(double) {
    // A reset of the town removes the earnings without an event.
    const bool isTaken = !_given && _town->OfflineTimeEarnings->IsEmpty();
    // The costs change when a premium bonus starts or ends, and no event is handled here for that.
    if (isTaken || boostCosts() != _boostCosts) updateUI();
}

// A popup can go without close(), and after a boost the counters would then stay held.
void OfflineTimePopupViewModel::tornDown() { _counters->release(); }

void OfflineTimePopupViewModel::updateUI() {
    const OfflineTimeData& earnings = *_town->OfflineTimeEarnings;
    // While the popup closes, its figures stay as they were collected, though the payment changes
    // the record.
    if (isClosing()) return;
    if (earnings.IsEmpty() && !_given) return StartOutAnimation();

    const double factor = _config->ProductionAdBonus();
    const double shown = _given ? factor : 1;
    const OfflineTimeData given = _given.value_or(OfflineTimeData());
    _time = _timeFormat->FormatTime(std::floor(given.Seconds + earnings.Seconds), true);
    // `_given` is already multiplied, and later earnings are multiplied as they will be paid: with
    // factor 2, 72 given and 4 stored show 80.
    _money = _format->FormatCurrency(given.Money + shown * earnings.Money);
    _glory = _format->FormatCurrency(given.Glory + shown * earnings.Glory);
    _boostText = QStringLiteral("+%1%").arg((factor - 1) * 100);
    _factorText = QStringLiteral("%1x").arg(factor);
    _boostCosts = boostCosts();
    emit changed();
}

double OfflineTimePopupViewModel::boostCosts() const {
    return _premium->IsBonusActive() ? 0 : _config->ProductionDiamondCostsOfflineEarningsBoost();
}

void OfflineTimePopupViewModel::boost() {
    if (_given) return;
    const double factor = _config->ProductionAdBonus();
    // Copied before the payment, which clears the record.
    _given = *_town->OfflineTimeEarnings;
    _given->Money *= factor;
    _given->Glory *= factor;
    // Held before the money arrives, so that the counters keep the old amount until it is
    // collected.
    _counters->hold();
    _offlineTime->GrantEarningsWithAdBonus(*_town);
    // An event of the payment came before the record was cleared, so the figures must be computed
    // again.
    updateUI();
}

void OfflineTimePopupViewModel::close() {
    if (isClosing()) return;
    // Starts the closing before the payment, so that updateUI() ignores the payment's event and a
    // second close() returns early.
    StartOutAnimation();
    if (_given)
        _offlineTime->GrantEarningsWithAdBonus(*_town);
    else
        _offlineTime->GrantEarnings(*_town);
    _counters->release();
    emit collected();
}

PopupViewModel& PopupCreationService::CreateOfflineTimePopup(TownData& town) {
    return make("OfflineTimePopupLook.qml", town);
}

}
