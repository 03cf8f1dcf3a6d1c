#include "world/townview/TownLevelViewHandler.h"

#include "core/templates/TemplateRepositories.h"
#include "engine/scene/Stage.h"
#include "production/currencies/HeldCounters.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "state/ConfigService.h"
#include "state/towns/TownData.h"

#include <algorithm>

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

/// The glory for a new level is deducted before the level changes. So the bar first drains, then fills up completely,
/// and starts again at 0.
void TownLevelViewHandler::onGloryChange() {
    if (_counters->areHeld()) return;
    constexpr double duration = 0.3;
    const bool outgrown = _trackedLevel < _town->Level;
    const double share = _town->GetCurrency(SoftCurrency::Glory) / _gloryToNextLevel;
    const double target = outgrown ? 1 : std::clamp(share, 0.0, 1.0);
    _barFillTween.kill();
    _barFillTween = stage().frames().tweens().start<double>(*this, _progressBarFillAmount, target, duration,
                                                            [this](double amount) { fill(amount); });
    _barFillTween.ease(QEasingCurve::InQuad);
    if (outgrown)
        _barFillTween.onEnd([this] {
            trackLevel();
            fill(0);
            onGloryChange();
        });
}

void TownLevelViewHandler::fill(double amount) {
    _progressBarFillAmount = amount;
    const double missing = std::max(0.0, _gloryToNextLevel - _town->GetCurrency(SoftCurrency::Glory));
    _gloryMissing = _format->FormatCurrency(missing, true);
    emit fillAmountChanged();
}

}
