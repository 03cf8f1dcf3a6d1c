#include "rewards/displays/RewardTemplate.h"

#include "engine/data/EnumNames.h"
#include "engine/data/GeneralForm.h"
#include "engine/storage/Folder.h"

#include <algorithm>
#include <stdexcept>

namespace Quillmere {

const RewardTemplate& RewardTemplate::Of(RewardType type) { return Of(enumName(type)); }

const RewardTemplate& RewardTemplate::Of(const QString& kind) {
    static const auto templates = fromJson<std::vector<RewardTemplate>>(ShippedFolder().read("rewards.json"));
    const auto found = std::ranges::find(templates, enumValue<RewardType>(kind), &RewardTemplate::Type);
    if (found == templates.end())
        throw std::invalid_argument("Reward of type " + kind.toStdString() + " is not considered.");
    return *found;
}

}
