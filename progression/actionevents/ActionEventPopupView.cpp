/*
 * Drives the popup of an offered event from its opening to the start or the return of the offer.
 * The event itself keeps the bonus flag, and observing that flag refreshes the texts, whichever
 * button has set it. Starting hands a routine to the processor, while closing puts the
 * notification back.
 */
#include "progression/actionevents/ActionEventPopupView.h"

#include "production/currencies/DiamondCostsButton.h"
#include "production/formatting/TimeFormattingService.h"
#include "progression/actionevents/ActionEventsService.h"
#include "rewards/adverts/AdButton.h"
#include "rewards/bonuses/PremiumTimeService.h"
#include "state/ConfigService.h"
#include "state/towns/ProducerData.h"
#include "ui/popups/PopupCreationService.h"

namespace Quillmere {

void ActionEventPopupView::Construct(const ConstructionData& data, ActionEventsService& events,
                                     const TimeFormattingService& format, const ConfigService& config,
                                     const PremiumTimeService& premium, AsyncProcessor& processor) {
    _event = data.ActionEventsData;
    _events = &events;
    _format = &format;
    _config = &config;
    _premium = &premium;
    _processor = &processor;
}

void ActionEventPopupView::started() {
    prepareBonusButton();
    _event->addObserver(ActionEvent::ObservableOptions::AdBonus, this, &ActionEventPopupView::show);
    _producerType = int(_event->Target.ProducerTypeID);
    // A factor of 2 gives (2 - 1) * 100, shown as "+100%"; the cast cuts off fractions.
    _bonus = QStringLiteral("+%1%").arg(int((_event->Offered.BonusDurationFactor - 1) * 100));
    show();
}

void ActionEventPopupView::prepareBonusButton() {
    auto& price = *findBelow<DiamondCostsButton>(object());
    price.SetCosts(_premium->IsBonusActive() ? 0 : _config->EventsDiamondsCostsForAdditionalDuration());
    // The condition turns false as soon as the bonus is set, so a second purchase is refused.
    price.SetBuyCondition([this] { return !isClosing() && !_event->AdBonus() && _events->IsOffered(*_event); });
    findBelow<AdButton>(object())->AddAdActions([event = _event] { event->SetAdBonus(true); });
}

void ActionEventPopupView::frame(double) {
    // This also closes the popup once the event has started, since a running event is no longer
    // offered.
    if (!_events->IsOffered(*_event)) StartOutAnimation();
}

void ActionEventPopupView::show() {
    _bonusOffered = !_event->AdBonus();
    _duration = _format->FormatTime(_event->Duration());
    emit changed();
}

void ActionEventPopupView::startEvent() {
    if (isClosing()) return;
    // The processor runs the routine, which waits a second before the start, so it does not depend
    // on this popup staying open.
    _processor->start(_events->LeadInto(_event));
    StartOutAnimation();
}

void ActionEventPopupView::close() {
    if (isClosing()) return;
    _events->RequeueEvent();
    StartOutAnimation();
}

PopupViewModel& PopupCreationService::CreateActionEventPopup(std::shared_ptr<ActionEvent> event) {
    return make("ActionEventPopupLook.qml", ActionEventPopupView::ConstructionData{std::move(event)});
}

}
