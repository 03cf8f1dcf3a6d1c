#include "production/views/TickOutputViewModel.h"

#include "engine/data/EnumNames.h"
#include "engine/scene/Stage.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "state/towns/TownData.h"

namespace Quillmere {

void TickOutputViewModel::Construct(TownData& town, const CurrencyFormattingService& format) {
    _town = &town;
    _format = &format;
}

void TickOutputViewModel::started() {
    ProducerData* producer = _town->GetProducerDataOfLocation(enumValue<ProducerType>(_producer).value());
    if (!producer) return;
    _data = producer;
    producer->OnTickFinished.add(this, &TickOutputViewModel::onTickFinished);
}

void TickOutputViewModel::onTickFinished() {
    _skippedMoney += _data->TotalMoneyPerTick();
    _skippedGlory += _data->TotalGloryPerTick();
    const double now = stage().frames().time().sinceStart;
    if (now - _timeOfLastTickDisplay < minInterval) return;

    _timeOfLastTickDisplay = now;
    _money = _format->FormatCurrency(std::exchange(_skippedMoney, 0));
    _glory = _format->FormatCurrency(std::exchange(_skippedGlory, 0));
    emit play();
}

void ProducersOfOpenTown::Construct(TownData& town) {
    for (const ProducerData* producer : town.GetProducerDatas())
        _names << enumName(producer->ProducerTypeID);
    emit namesChanged();
}

}
