#include "core/conditions/UnlockConditionsTemplateRepository.h"

#include "engine/data/EnumNames.h"

#include <stdexcept>

namespace Quillmere {

Condition* UnlockConditionsTemplateRepository::GetUnlockConditionByUnlockConditionType(UnlockConditionType type) const {
    const auto* name = _templates.unlockConditions.find(type);
    if (!name) throw std::out_of_range("There is no condition for unlockConditionType " + enumName(type).toStdString());
    return *name ? &_conditions.at(**name) : nullptr;
}

bool UnlockConditionsTemplateRepository::isOpen(UnlockConditionType type) const {
    Condition* condition = GetUnlockConditionByUnlockConditionType(type);
    return !condition || condition->ConditionFulfilled();
}

Subscription UnlockConditionsTemplateRepository::whenOpen(UnlockConditionType type, std::function<void()> open) const {
    if (isOpen(type)) {
        open();
        return {};
    }
    Condition* condition = GetUnlockConditionByUnlockConditionType(type);
    return condition->subscribe([condition, open = std::move(open)]() mutable {
        if (open && condition->ConditionFulfilled()) std::exchange(open, nullptr)();
    });
}

}
