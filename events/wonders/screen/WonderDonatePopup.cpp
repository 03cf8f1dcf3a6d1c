#include "events/wonders/screen/WonderDonatePopup.h"

#include "events/wonders/model/WonderRepository.h"
#include "events/wonders/model/WonderService.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "ui/popups/AdvisorPopupViewModel.h"
#include "ui/popups/PopupCreationService.h"

namespace Quillmere {

QList<DonationOffer> DonationOffer::Of(const std::vector<double>& bounds, double stock) {
    QList<DonationOffer> offers;
    double least = 1;
    for (const double most : bounds) {
        offers.append({std::max(least, std::min(stock, most)), stock >= least});
        least = most + 1;
    }
    return offers;
}

void WonderDonatePopup::Construct(WonderRepository& wonders, WonderService& service, KingdomDataRepository& kingdom) {
    _wonders = &wonders;
    _service = &service;
    _kingdom = &kingdom.Data();
    _seasonID = wonders.Wonder()->CurrentSeason.get()->SeasionID;
}

void WonderDonatePopup::frame(double) {
    const WonderSeason& season = *_wonders->Wonder()->CurrentSeason.get();
    if (!season.Running || season.SeasionID != _seasonID) StartOutAnimation();
    show();
}

void WonderDonatePopup::show() {
    auto now =
        std::tuple(DonationOffer::Of(_wonders->Wonder()->Config.donationAmounts, _kingdom->TownBuildCurrencyAmount),
                   _service->AreUsesLeft(), _service->IsDonating());
    auto shown = std::tie(_offers, _usesLeft, _saving);
    if (shown == now) return;
    shown = std::move(now);
    emit changed();
}

void WonderDonatePopup::donate(int index) {
    show();
    const DonationOffer offer = _offers.value(index);
    if (!isClosing() && offer.affordable && _usesLeft && !_saving) start(give(index, offer.amount));
}

Routine WonderDonatePopup::give(int index, double amount) {
    const bool accepted = co_await _service->Donate(amount, *_wonders->Wonder());
    emit accepted ? donated(index, amount) : failed();
}

void WonderDonatePopup::close() {
    if (!isClosing()) OnCancel();
    StartOutAnimation();
}

PopupViewModel& PopupCreationService::CreateWonderDonatePopup() { return make("WonderDonatePopupLook.qml"); }

PopupViewModel& PopupCreationService::CreateChooseAliasPopup() {
    using Advisor = AdvisorPopupViewModel;
    return make("AdvisorPopupLook.qml", Advisor::ConstructionData{Advisor::ConstructionOption::ChooseAlias});
}

}
