#pragma once

#include "core/kinds/ProducerType.h"

#include <QHash>

namespace Quillmere {

class BuildingViewModel;
class ProducerViewModel;

/// The buildings of the open town, which register themselves.
class BuildingViewModelHandler {
public:
    void AddProducerViewModel(ProducerType type, ProducerViewModel& view) { _producers.insert(type, &view); }
    void RemoveProducerViewModel(ProducerType type) { _producers.remove(type); }

    /// None when the open town has no such producer.
    ProducerViewModel* GetViewModelForLocationID(ProducerType type) const { return _producers.value(type); }

    BuildingViewModel* TownHallViewModel = nullptr;

private:
    QHash<ProducerType, ProducerViewModel*> _producers;
};

}
