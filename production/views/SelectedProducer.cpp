#include "production/views/SelectedProducer.h"

#include "state/towns/ISelectableObject.h"
#include "state/towns/TownData.h"

namespace Quillmere {

ProducerData* selectedProducer(const TownData& town) {
    const auto* building = dynamic_cast<ISelectableProducer*>(town.ObjectSelectionData->SelectedObject.get());
    return building ? town.GetProducerDataOfLocation(building->SelectedProducerType()) : nullptr;
}

}
