#include "ui/buttons/UnlockGate.h"

#include "core/conditions/UnlockConditionsTemplateRepository.h"

namespace Quillmere {

void UnlockGate::Construct(const UnlockConditionsTemplateRepository& gates) {
    if (_type == UnlockConditionType::Unset)
        unlock();
    else
        _gate = gates.whenOpen(_type, [this] { unlock(); });
}

void UnlockGate::unlock() {
    _open = true;
    emit openChanged();
}

}
