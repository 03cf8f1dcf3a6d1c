#include "production/model/ProducerTapHandler.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "core/time/TimeSyncService.h"
#include "engine/frame/Frames.h"
#include "state/ConfigService.h"
#include "state/towns/ProducerData.h"

#include <algorithm>

namespace Quillmere {

void ProducerTapHandler::HandleProducerTapped(ProducerData& producer) {
    auto tapped = std::ranges::find(_tapped, &producer, &Pending::producer);
    if (tapped == _tapped.end()) tapped = _tapped.insert(tapped, {&producer});
    producer.LastTimeTapped = TimeSyncService::Instance().Now();
    tapped->change += float(_config.TapBaseIncrease() * _config.GetTapIncreaseCurveValue(producer.TapFactor));
    producer.OnTapped();
    _messages.Broadcast(ProducerEvents::ProducerTapped, producer);
    _messages.Broadcast(ProducerEvents::ProducerTapFactorChange, producer);
}

void ProducerTapHandler::Tick() {
    for (Pending& tapped : _tapped)
        tapped.producer->TapFactor = std::clamp(tapped.producer->TapFactor + std::exchange(tapped.change, 0), 0.f, 1.f);
    std::erase_if(_tapped, [](const Pending& tapped) { return tapped.producer->TapFactor == 0; });
    for (Pending& tapped : _tapped)
        tapped.change += loss(*tapped.producer) * -60 * float(_frames.time().seconds);
}

/// The loss of the tap factor in a sixtieth of a second.
float ProducerTapHandler::loss(const ProducerData& producer) const {
    const double least = _config.TapBaseReduction();
    const double most = _config.TapMaxReduction();
    const float loss = least + (most - least) * _config.GetTapDecreaseCurveValue(producer.TapFactor);
    const double pause = totalSeconds(TimeSyncService::Instance().Now() - producer.LastTimeTapped);
    return pause > _config.TapSecondsAfterCooldownStart() ? loss * float(_config.TapCooldownReduction()) : loss;
}

}
