#include "production/model/ProducerInputCalculationService.h"

#include "core/templates/TemplateRepositories.h"
#include "state/ConfigService.h"
#include "state/towns/ProducerData.h"

namespace Quillmere {

void ProducerInputCalculationService::CalculateProductInput(ProducerData& producer) const {
    const auto& inputs = _templates.GetTemplateOfLocation(producer.ProducerTypeID)->InputProducts;
    const int level = producer.OutputLevel;
    if (inputs.size() > 0) producer.SetRequestAmountOf(inputs[0], _config.ProducerInputA(producer, level));
    if (inputs.size() > 1) producer.SetRequestAmountOf(inputs[1], _config.ProducerInputB(producer, level));
}

}
