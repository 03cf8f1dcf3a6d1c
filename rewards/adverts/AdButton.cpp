#include "rewards/adverts/AdButton.h"

#include "core/configuration/ApplicationSettings.h"
#include "engine/scene/Stage.h"
#include "rewards/adverts/AdTimingService.h"
#include "rewards/adverts/Ads.h"
#include "rewards/bonuses/PremiumTimeService.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

void AdButton::Construct(AdTimingService& timing, Ads& ads, KingdomDataRepository& kingdom,
                         const PremiumTimeService& premium, const ApplicationSettings& settings,
                         PopupHandler& popupHandler) {
    _timing = &timing;
    _ads = &ads;
    _user = &kingdom.Data().UserData;
    _premium = &premium;
    _settings = &settings;
    _popupHandler = &popupHandler;
    update();
}

void AdButton::AddAdActions(Action onAdWatched, Action onAdCanceled) {
    _onAdWatched = std::move(onAdWatched);
    _onAdCanceled = std::move(onAdCanceled);
}

void AdButton::update() {
    const Way way = _premium->IsBonusActive() ? Premium : _settings->UseAds ? Advert : Diamonds;
    const bool cooldown = way == Advert && _timing->CheckAdOnCooldown();
    const bool available = way != Advert || (!cooldown && _ads->IsAdsAvailable());
    const QString countdown = cooldown ? _timing->GetCountDownText() : QString();
    if (way == _way && available == _available && countdown == _countdown) return;
    _way = way;
    _available = available;
    _countdown = countdown;
    emit changed();
}

void AdButton::watch() {
    if (_timing->CheckAdOnCooldown()) return;
    _user->VideoAdsPermited ? showAdvert() : askForConsent();
}

void AdButton::GetBonusWithoutAd() {
    _timing->AdWatched();
    bonus()();
}

void AdButton::askForConsent() {
    if (_alert) return;
    auto& alert = container().get<VideoAdAlertFactory>().Create();
    alert.OnApply.add(*this, [this] {
        _user->VideoAdsPermited = true;
        showAdvert();
    });
    _popupHandler->RequestDisplayPopup(alert);
    _alert = &alert;
}

void AdButton::tornDown() {
    if (_alert) _alert->StartOutAnimation();
}

void AdButton::showAdvert() {
    // The callbacks are owned by the timing service, for this button may be gone before the advert ends.
    const Ads::Callback watched(std::in_place, *_timing, [timing = _timing, give = bonus()](const QString&) {
        Log::info("Handle Ad Watched");
        timing->AdWatched();
        give();
    });
    const Ads::Callback failed(std::in_place, *_timing, [cancel = _onAdCanceled](const QString&) {
        if (cancel) cancel();
    });
    _ads->Show(AdNetwork::RewardedVideo, watched, watched, failed);
}

AdButton::Action AdButton::bonus() {
    return [button = Ref(this), action = _onAdWatched] {
        if (action) action();
        if (button) emit button->granted();
    };
}

void VideoAdAlertPopup::TriggerOnApply() {
    if (isClosing()) return;
    StartOutAnimation();
    OnApply();
}

VideoAdAlertPopup& VideoAdAlertFactory::Create() const {
    return create<VideoAdAlertPopup>(_game, "VideoAdAlertPopupLook.qml");
}

}
