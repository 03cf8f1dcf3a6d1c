#pragma once

#include "core/kinds/ProducerType.h"

#include <QString>

namespace Quillmere {

/// The ids by which the tutorial blocks selecting and deselecting a producer.
struct ProducerViewModelBlockableService {
    static QString GetSelectionBlockableID(ProducerType type) { return "SelectProducer" + QString::number(int(type)); }
    static QString GetDeselectionBlockableID(ProducerType type) {
        return "DeselectProducer" + QString::number(int(type));
    }
};

}
