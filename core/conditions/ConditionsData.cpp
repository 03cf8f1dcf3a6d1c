#include "core/conditions/ConditionsData.h"

#include "engine/device/Log.h"

#include <set>

namespace Quillmere {

namespace {

const Json& part(const Json& file, const char* name) {
    if (const Json* found = file.find(name)) return *found;
    throw JsonError(std::string(name) + ": it is missing.");
}

}

ConditionTemplates ConditionTemplates::read(const Folder& folder) {
    const Json world = Json::parse(folder.read("world.json"));
    ConditionTemplates templates{part(world, "conditions"), {}};
    std::set<std::string_view> names;
    for (const JsonMember& condition : std::get<Json::Object>(templates.conditions.value))
        if (!names.insert(condition.name).second)
            Log::warning("There are multiple conditions with name " + QString::fromStdString(condition.name));
    const JsonReader unlockConditions(part(world, "unlockConditions"), JsonForm::General);
    dataType<decltype(templates.unlockConditions)>().read(&templates.unlockConditions, unlockConditions);
    return templates;
}

Condition& ConditionsData::at(const QString& name) {
    auto& condition = _conditions[name];
    if (!condition) {
        const std::string key = name.toStdString();
        const Json* found = _templates.conditions.find(key);
        if (!found) throw std::out_of_range("There is no condition \"" + key + "\"");
        const JsonReader conditions(_templates.conditions, JsonForm::General);
        condition = _kinds.make(_services, conditions.member(key.c_str(), *found));
    }
    return *condition;
}

}
