#include "production/model/ProducerService.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "production/currencies/SoftCurrencyService.h"
#include "state/towns/ProducerData.h"
#include "state/towns/TownData.h"

#include <algorithm>
#include <cmath>

namespace Quillmere {

void ProducerService::HandleProducerProduction(ProducerData& producer, float deltaTime) const {
    const double labourPerTick = producer.LabourNeededPerTick;
    double labour = producer.CurrentLabour + producer.TotalLabourPerSecond() * deltaTime;
    // Single precision, so that a tick counts as finished when only a rounding error is missing.
    const double ticks = std::floor(float(labour) / float(labourPerTick));
    if (!(labourPerTick > 0) || !std::isfinite(ticks)) return;
    if (ticks >= 1) {
        addCurrencyOnTick(producer, ticks);
        labour -= labourPerTick * ticks;
    }
    producer.CurrentLabour = labour;
}

/// Listeners still see the labour of the last frame, and the pay of a tick is read after they have run. A negative pay
/// counts as 0.
void ProducerService::addCurrencyOnTick(ProducerData& producer, double ticks) const {
    _messages.Broadcast(ProducerEvents::ProducerTickFinished, producer);
    producer.OnTickFinished();
    TownData& town = *producer.DataParent;
    _currencies.AddCurrency(town, SoftCurrency::Money, std::max(0., producer.TotalMoneyPerTick()) * ticks);
    _currencies.AddCurrency(town, SoftCurrency::Glory, std::max(0., producer.TotalGloryPerTick()) * ticks);
}

void ProducerService::Reset(ProducerData& producer) const {
    producer.TapFactor = 0;
    producer.ResetMoneySpent();
    producer.RemoveWorkers();
    producer.CurrentLabour = 0;
    producer.OutputLevel = 0;
    producer.SetMoneyPerTick(0, 0);
    producer.SetGloryPerTick(0, 0);
    producer.SetLabourPerSecond(0, 0);
    producer.SetProductOutput(0, 0);
    producer.SetProductionEfficiency(0, 0);
}

}
