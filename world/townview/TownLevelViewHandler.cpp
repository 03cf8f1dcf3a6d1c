#include "world/townview/TownLevelViewHandler.h"

#include "core/templates/TemplateRepositories.h"
#include "engine/scene/Stage.h"
#include "production/currencies/HeldCounters.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "state/ConfigService.h"
#include "state/towns/TownData.h"

#include <algorithm>
#include <cmath>

namespace Quillmere {

void TownLevelViewHandler::Construct(TownData& town, const TownTemplateRepository& templates,
                                     const ConfigService& config, UIActionsRepository& actions, const Flights& flights,
                                     const CurrencyFormattingService& format, HeldCounters& counters) {
    _town = &town;
    _config = &config;
    _format = &format;
    _actions = &actions;
    _counters = &counters;
    _flights = &flights;
    if (const TownTemplate* described = templates.GetTemplateOfLocation(town.LocationID))
        _nameKey = described->NameLocalisationKey;
}

void TownLevelViewHandler::started() {
    using Options = TownData::ObservableOptions;
    _town->Level.observe(this, &TownLevelViewHandler::onLevelChange);
    _town->addObserver(Options::GloryAdded, this, &TownLevelViewHandler::onGloryChange);
    _town->addObserver(Options::GlorySpent, this, &TownLevelViewHandler::onGloryChange);
    _counters->released.add(this, &TownLevelViewHandler::catchUp);
    _actions->AddAction(UIActionKey::TownLevelIconAnimation, {this, &TownLevelViewHandler::answerLevel});
    _actions->AddAction(UIActionKey::TownGloryIconAnimation, {this, &TownLevelViewHandler::answerGlory});

    _level = _town->Level;
    emit levelChanged();
    trackLevel();
    fill(_town->GetCurrency(SoftCurrency::Glory) / _gloryToNextLevel);
    showMissingGlory();
}

void TownLevelViewHandler::tornDown() {
    _actions->RemoveAction(UIActionKey::TownLevelIconAnimation, {this, &TownLevelViewHandler::answerLevel});
    _actions->RemoveAction(UIActionKey::TownGloryIconAnimation, {this, &TownLevelViewHandler::answerGlory});
}

void TownLevelViewHandler::trackLevel() {
    _trackedLevel = _town->Level;
    _gloryToNextLevel = _config->TownLayoutGloryToLevel(*_town, _trackedLevel);
}

void TownLevelViewHandler::catchUp() {
    if (_level != _town->Level) onLevelChange();
    onGloryChange();
}

void TownLevelViewHandler::onLevelChange() {
    if (_counters->areHeld()) return;
    _level = _town->Level;
    emit levelChanged();
    showMissingGlory();
    if (_level == 0) return trackLevel();
    showGains();
    emit blink();
    emit levelRaised();
}

void TownLevelViewHandler::showGains() {
    _flights->fly(_moneyFlight, _config->TownLayoutMoneyGained(*_town, _level),
                  {.answer = UIActionKey::TownMoneyAmountIconAnimation});
    _flights->fly(_workersFlight, _config->TownLayoutWorkersGained(*_town, _level),
                  {.answer = UIActionKey::TownWorkerAmountIconAnimation});
    _flights->fly(_diamondsFlight, _config->TownLayoutDiamondsGained(*_town, _level),
                  {.answer = UIActionKey::TownDiamondsAmountIconAnimation});
}

void TownLevelViewHandler::onGloryChange() {
    if (_counters->areHeld()) return;
    showMissingGlory();
    moveBar();
}

/// Follows the town's glory, one movement after the other: if each payment began a new one, busy buildings would hold
/// the bar. For a new level it fills up completely, and starts again at 0.
void TownLevelViewHandler::moveBar() {
    if (_counters->areHeld() || _barFillTween.running()) return;
    if (_trackedLevel < _town->Level && _progressBarFillAmount >= 1) {
        trackLevel();
        fill(0);
    }
    constexpr double duration = 0.3;
    const double share = _town->GetCurrency(SoftCurrency::Glory) / _gloryToNextLevel;
    const double target = _trackedLevel < _town->Level ? 1 : std::clamp(share, 0.0, 1.0);
    if (target == _progressBarFillAmount) return;
    _barFillTween = stage().frames().tweens().start<double>(*this, _progressBarFillAmount, target, duration,
                                                            [this](double amount) { fill(amount); });
    _barFillTween.ease(QEasingCurve::InQuad).onEnd([this, target] {
        fill(target);
        moveBar();
    });
}

void TownLevelViewHandler::fill(double amount) {
    _progressBarFillAmount = amount;
    emit fillAmountChanged();
}

void TownLevelViewHandler::showMissingGlory() {
    const double price = _config->TownLayoutGloryToLevel(*_town, _town->Level);
    // Rounded up, for with "0 glory to go" the level must have come.
    const double missing = std::ceil(price - _town->GetCurrency(SoftCurrency::Glory));
    _gloryMissing = _format->FormatCurrency(std::max(0.0, missing), true);
    emit gloryMissingChanged();
}

}
