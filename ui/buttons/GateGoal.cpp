#include "ui/buttons/GateGoal.h"

#include "core/conditions/ConditionTemplates.h"
#include "core/templates/TemplateRepositories.h"

namespace Quillmere {

namespace {

template<class Value>
Value memberOf(const Json& object, std::string_view name) {
    const Json* member = object.find(name);
    const Value* value = member ? std::get_if<Value>(&member->value) : nullptr;
    return value ? *value : Value();
}

}

void GateGoal::Construct(const ConditionTemplates* conditions, const TownTemplateRepository* towns) {
    const auto* name = conditions && towns ? conditions->unlockConditions.find(_type) : nullptr;
    const Json* condition = name && *name ? conditions->conditions.find((*name)->toStdString()) : nullptr;
    if (!condition || memberOf<std::string>(*condition, "Kind") != "TownLevelReachedCondition") return;
    const auto town = QString::fromStdString(memberOf<std::string>(*condition, "_townLocationID"));
    if (const TownTemplate* described = towns->GetTemplateOfLocation(town)) _townKey = described->NameLocalisationKey;
    _level = int(memberOf<qint64>(*condition, "_levelToReach"));
    emit changed();
}

}
