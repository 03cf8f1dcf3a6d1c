#include "ui/flights/UIActionsRepository.h"

#include "engine/data/EnumNames.h"

#include <stdexcept>

namespace Quillmere {

const UIActionsRepository::Action& UIActionsRepository::GetAction(UIActionKey key) const {
    const auto found = _actions.find(key);
    if (found == _actions.end() || found->second.empty())
        throw std::runtime_error(QString("There is no action for key %1").arg(enumName(key)).toStdString());
    return found->second.back();
}

}
