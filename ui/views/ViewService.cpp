/*
 * Keeps at most one stack per type and throws std::invalid_argument for a second one or a missing
 * one. The stacks are plain pointers, so they must be unregistered before they go.
 */
#include "ui/views/ViewService.h"

#include "engine/data/EnumNames.h"

#include <stdexcept>

namespace Quillmere {

namespace {

[[noreturn]] void refuse(const char* message, ViewStackType type) {
    throw std::invalid_argument(QString(message).arg(enumName(type)).toStdString());
}

}

void ViewService::RegisterViewStack(ViewStackType type, ViewStack& stack) {
    if (!_stacks.emplace(type, &stack).second) refuse("There already is a stack registed for stack type %1", type);
    // The stack is stored by now, so a listener can fetch it at once.
    OnViewStackRegistered(type);
}

void ViewService::UnregisterViewStack(ViewStackType type) {
    if (!_stacks.erase(type)) refuse("There is no stack registed on stack type %1", type);
}

ViewStack& ViewService::GetStack(ViewStackType type) const {
    const auto found = _stacks.find(type);
    if (found == _stacks.end()) refuse("There is no stack registed on stack type %1", type);
    return *found->second;
}

}
