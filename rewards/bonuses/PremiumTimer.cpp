/*
 * Asks for the remaining premium time in each frame and turns it into a localized text. Premium
 * for ever and very long times share one text without a countdown.
 */
#include "rewards/bonuses/PremiumTimer.h"

#include "production/formatting/TimeFormattingService.h"
#include "rewards/bonuses/PremiumTimeService.h"
#include "ui/texts/Localizer.h"

namespace Quillmere {

void PremiumTimer::Construct(const PremiumTimeService& premium, const TimeFormattingService& format,
                             const Localizer& localizer) {
    _premium = &premium;
    _format = &format;
    _localizer = &localizer;
    update();
}

void PremiumTimer::update() {
    const float left = _premium->BonusDuration();
    // The comparison is strict: exactly 315,360,000 seconds still counts down.
    _endless = _premium->IsPremiumForeverPurchased() || left > PremiumTimeService::SecondsOfForever;
    const bool running = _endless || left > 0;
    const QString text = _endless ? _localizer->Localize("shop.premium.text")
                                  : _localizer->Localize("shop.premium.timerText", {_format->FormatTime(left, true)});
    // Frames that alter neither the state nor the text raise no signal, so bindings are not
    // evaluated again for nothing.
    if (running == _running && text == _text) return;
    _running = running;
    _text = text;
    emit changed();
}

}
