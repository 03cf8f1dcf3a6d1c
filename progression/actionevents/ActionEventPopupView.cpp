#include "progression/actionevents/ActionEventPopupView.h"

#include "production/formatting/TimeFormattingService.h"
#include "progression/actionevents/ActionEventsService.h"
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
    _priceButton->SetCosts(_premium->IsBonusActive() ? 0 : _config->EventsDiamondsCostsForAdditionalDuration());
    _priceButton->SetBuyCondition([this] { return !isClosing() && !_event->AdBonus() && _events->IsOffered(*_event); });
    _priceButton->OnBuySucessful.add(this, &ActionEventPopupView::grantBonus);
    _producerType = int(_event->Target.ProducerTypeID);
    _bonus = QStringLiteral("+%1%").arg(int((_event->Offered.BonusDurationFactor - 1) * 100));
    show();
}

void ActionEventPopupView::frame(double) {
    if (!_events->IsOffered(*_event)) StartOutAnimation();
    if (currentOffer() != _bonusOffer) show();
}

ActionEventPopupView::BonusOffer ActionEventPopupView::currentOffer() const {
    if (_event->AdBonus()) return Granted;
    return _premium->IsBonusActive() ? ForAdvert : ForDiamonds;
}

void ActionEventPopupView::show() {
    _bonusOffer = currentOffer();
    _duration = _format->FormatTime(_event->Duration());
    emit changed();
}

void ActionEventPopupView::grantBonus() {
    _event->SetAdBonus(true);
    show();
}

void ActionEventPopupView::startEvent() {
    if (isClosing()) return;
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
