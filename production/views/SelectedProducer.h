#pragma once

#include "core/kinds/ProducerType.h"

namespace Quillmere {

class ProducerData;
class TownData;

/// A selectable object that is the building of a producer.
class ISelectableProducer {
public:
    virtual Quillmere::ProducerType SelectedProducerType() const = 0;

protected:
    ~ISelectableProducer() = default;
};

/// The selected producer, or null when something else or nothing is selected in the town.
ProducerData* selectedProducer(const TownData& town);

}
