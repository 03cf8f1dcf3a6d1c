/*
 * Shows the running event of one town and counts what the player gains from it. A change of the
 * repository's event leads to follow(), which renews the subscriptions to the event and its
 * producer. Ticks and taps are counted in the event, and its CurrencyGained notice brings the new
 * sums back to the texts. The countdown is refreshed by frames instead.
 */
#include "progression/actionevents/ActionEventViewModel.h"

#include "engine/data/EnumNames.h"
#include "engine/random/Random.h"
#include "production/currencies/HardCurrencyService.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "production/formatting/TimeFormattingService.h"
#include "production/views/SelectedProducer.h"
#include "progression/actionevents/ActionEventsRepository.h"
#include "state/towns/TownData.h"

namespace Quillmere {

void ActionEventViewModel::Construct(TownData& town, ActionEventsRepository& repository,
                                     const HardCurrencyService& hardCurrency, Random& random,
                                     const TimeFormattingService& timeFormat, const CurrencyFormattingService& format,
                                     const Flights& flights) {
    _town = &town;
    _repository = &repository;
    _hardCurrency = &hardCurrency;
    _random = &random;
    _timeFormat = &timeFormat;
    _format = &format;
    _flights = &flights;
}

void ActionEventViewModel::started() {
    _town->ObjectSelectionData->SelectedObject.observe(this, &ActionEventViewModel::showDisplay);
    _repository->addObserver(ActionEventsRepository::ObservableOptions::EventChange, this,
                             &ActionEventViewModel::follow);
    // An event may already be offered or running when this component starts, and no change would
    // announce it.
    follow();
}

void ActionEventViewModel::frame(double) {
    if (_running) showTime();
}

void ActionEventViewModel::follow() {
    // The old subscriptions must go first, or the former event and its producer would still call
    // back after _event has changed.
    _following.clear();
    _event = _repository->Data();
    if (_event && _event->Target.DataParent != _town) _event.reset();
    if (_event) {
        using Options = ActionEvent::ObservableOptions;
        _following.push_back(_event->subscribe(Options::Active, [this] { showDisplay(); }));
        _following.push_back(_event->subscribe(Options::CurrencyGained, [this] { showGains(); }));
        _following.push_back(_event->Target.OnTickFinished.subscribe([this] { countTick(); }));
        _following.push_back(_event->Target.OnTapped.subscribe([this] { answerTap(); }));
    }
    showDisplay();
}

void ActionEventViewModel::showDisplay() {
    _running = _event && _event->IsActive();
    // Selecting another building hides the gains but leaves the countdown running.
    _showsGains = _running && selectedProducer(*_town) == &_event->Target;
    if (_running) {
        _producerType = int(_event->Target.ProducerTypeID);
        showTime();
        showGains();
    }
    emit displayChanged();
}

void ActionEventViewModel::showTime() {
    const double left = _event->RemainingTime();
    _countdown = _timeFormat->FormatTime(left);
    // With 3 of 15 seconds left the share is 0.2. At or below zero it stays 0, so the share never
    // turns negative.
    _shareLeft = left > 0 ? left / _event->Duration() : 0;
    emit timeChanged();
}

void ActionEventViewModel::showGains() {
    _money = _format->FormatCurrency(_event->MoneyGained());
    _glory = _format->FormatCurrency(_event->GloryGained());
    _diamonds = _format->FormatCurrency(_event->DiamondsGained());
    emit gainsChanged();
}

/// Also checks the time, for after a pause the first input arrives before the handler has ended an expired event.
bool ActionEventViewModel::isCounting() const { return _event->IsActive() && !_event->IsTimeOut(); }

void ActionEventViewModel::countTick() {
    // The gains are read from the producer when its tick finishes, so a later change of its output
    // affects only the following ticks.
    if (isCounting()) _event->CountGains(_event->Target.TempMoneyPerTick(), _event->Target.TempGloryPerTick(), 0);
}

void ActionEventViewModel::answerTap() {
    if (!isCounting()) return;
    fly(_moneyFlight, UIActionKey::TownMoneyAmountIconAnimation);
    fly(_gloryFlight, UIActionKey::TownGloryIconAnimation);
    emit tapped();
    // With a chance of 0.03, a draw of 0.5 ends here, while 0.01 goes on to the diamond. The money
    // and glory flights above come with each counted tap, whatever the draw.
    if (_random->fraction() > _event->CurrentDiamondChance()) return;
    // The event's count feeds the display and the chance of the next diamond; the player's stock
    // is raised separately.
    _event->CountGains(0, 0, 1);
    _hardCurrency->AddHardCurrency(1);
    fly(_diamondFlight, UIActionKey::TownDiamondsAmountIconAnimation);
    emit diamondDropped();
}

/// Starts a flight at the producer's building.
void ActionEventViewModel::fly(const UIParticleAnimationTemplate* flight, UIActionKey answer) const {
    _flights->fly(flight, 1, {.start = enumName(_event->Target.ProducerTypeID), .answer = answer});
}

}
