/*
 * Searches the boss towns in their order, and names the type in the exception when the search ends
 * without a match.
 */
#include "core/templates/FeatureTemplates.h"

#include <algorithm>

namespace Quillmere {

const BossTownTemplate& BossTownTemplates::GetTemplateOf(BossTownType type) const {
    const auto found = std::ranges::find(Templates, type, &BossTownTemplate::Type);
    if (found != Templates.end()) return *found;
    throw std::out_of_range("There is no boss town template of type " + enumName(type).toStdString());
}

}
