#include "rewards/offline/OfflineTimePopupViewModel.h"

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
                                          const TimeFormattingService& timeFormat) {
    _town = &town;
    _offlineTime = &offlineTime;
    _premium = &premium;
    _config = &config;
    _format = &format;
    _timeFormat = &timeFormat;
}

void OfflineTimePopupViewModel::created() {
    _offlineTime->OnOfflineTimeChange.add(*this, [this](const TownData& town) {
        if (&town == _town) updateUI();
    });
}

void OfflineTimePopupViewModel::frame(double) {
    // A town's reset takes the earnings without an event.
    const bool isTaken = !_isAdBonus && _town->OfflineTimeEarnings->IsEmpty();
    if (isTaken || _premium->IsBonusActive() != _bonusActive) updateUI();
}

void OfflineTimePopupViewModel::updateUI() {
    const OfflineTimeData& earnings = *_town->OfflineTimeEarnings;
    if (_collected) return;
    if (earnings.IsEmpty() && !_isAdBonus) return StartOutAnimation();

    const double factor = _config->ProductionAdBonus();
    const double shown = _isAdBonus ? factor : 1;
    _time = _timeFormat->FormatTime(std::floor(_paidSeconds + earnings.Seconds), true);
    _money = _format->FormatCurrency(_paidMoney + shown * earnings.Money);
    _glory = _format->FormatCurrency(_paidGlory + shown * earnings.Glory);
    _boostText = QStringLiteral("+%1%").arg((factor - 1) * 100);
    _factorText = QStringLiteral("%1x").arg(factor);
    _bonusActive = _premium->IsBonusActive();
    _boostCosts = _bonusActive ? 0 : _config->ProductionDiamondCostsOfflineEarningsBoost();
    emit changed();
}

void OfflineTimePopupViewModel::boost() {
    if (std::exchange(_isAdBonus, true)) return;
    const OfflineTimeData& earnings = *_town->OfflineTimeEarnings;
    _paidMoney = _config->ProductionAdBonus() * earnings.Money;
    _paidGlory = _config->ProductionAdBonus() * earnings.Glory;
    _paidSeconds = earnings.Seconds;
    _offlineTime->GrantEarningsWithAdBonus(*_town);
    updateUI();
}

void OfflineTimePopupViewModel::close() {
    if (std::exchange(_collected, true)) return;
    if (_isAdBonus)
        _offlineTime->GrantEarningsWithAdBonus(*_town);
    else
        _offlineTime->GrantEarnings(*_town);
    emit collected();
    StartOutAnimation();
}

PopupViewModel& PopupCreationService::CreateOfflineTimePopup(TownData& town) {
    return make("OfflineTimePopupLook.qml", town);
}

}
