/*
 * Looks templates up by key and decides what a miss means. Producers, regions and towns share
 * findOrLog, which logs the key and returns null, so callers have to test the result. A tutorial
 * step is returned by reference, which leaves no room for a miss, so that lookup throws.
 */
#include "core/templates/TemplateRepositories.h"

#include "engine/data/EnumNames.h"
#include "engine/device/DevDebug.h"

#include <stdexcept>

namespace Quillmere {
namespace {

template<class Key, class Template>
const Template* findOrLog(const OrderedMap<Key, Template>& templates, const Key& key, const char* message) {
    const Template* found = templates.find(key);
    if (found) return found;
    // The choice is made while compiling, since enumName takes enums such as ProducerType, while a
    // QString goes into the message as it is.
    if constexpr (std::is_enum_v<Key>)
        DevDebug::Log(QString(message).arg(enumName(key)));
    else
        DevDebug::Log(QString(message).arg(key));
    return nullptr;
}

}

const ProducerTemplate* ProducerTemplateRepository::GetTemplateOfLocation(ProducerType producerType) const {
    return findOrLog(_templates.Templates, producerType, "There is no producer template data for location with ID %1");
}

const RegionTemplate* RegionTemplateRepository::GetTemplateOfType(RegionName regionContent) const {
    return findOrLog(_templates.Templates, regionContent, "There is no region template data for region type %1");
}

const TownTemplate* TownTemplateRepository::GetTemplateOfLocation(const QString& locationID) const {
    return findOrLog(_templates.Templates, locationID, "There is no town template data for location with ID %1");
}

// The method is const, yet the step can be changed through the result, because Templates is a
// reference.
TutorialTemplate& TutorialTemplateRepository::GetTemplateWithID(const QString& templateID) const {
    if (TutorialTemplate* found = Templates.Templates.find(templateID)) return *found;
    throw std::out_of_range("There is no tutorial template with ID " + templateID.toStdString());
}

}
