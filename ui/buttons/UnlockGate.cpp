/*
 * Opens the gate at once if its condition already holds or none is set, and otherwise subscribes
 * to the moment when it opens.
 */
#include "ui/buttons/UnlockGate.h"

#include "core/conditions/UnlockConditionsTemplateRepository.h"

namespace Quillmere {

void UnlockGate::Construct(const UnlockConditionsTemplateRepository& gates) {
    if (_type == UnlockConditionType::Unset || gates.isOpen(_type)) return unlock();
    // Only this later opening emits opened(), so a look can tell it from a gate that was open from
    // the start.
    _gate = gates.whenOpen(_type, [this] {
        unlock();
        emit opened();
    });
}

void UnlockGate::unlock() {
    _open = true;
    emit openChanged();
}

}
