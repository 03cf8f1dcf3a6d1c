#pragma once

#include "core/kinds/ProducerType.h"

namespace Quillmere {

class ProducerData;
class TownData;

/// What can be selected besides being the building of a producer.
class ISelectableProducer {
public:
    virtual Quillmere::ProducerType SelectedProducerType() const = 0;

protected:
    ~ISelectableProducer() = default;
};

/// None when something else or nothing is selected in the town.
ProducerData* selectedProducer(const TownData& town);

}
