#pragma once

#include "engine/events/Event.h"
#include "ui/views/ViewStackType.h"

#include <map>

namespace Quillmere {

class ViewStack;

/// Finds the stack of a kind, for those who open views without holding the scene's objects.
class ViewService {
public:
    void RegisterViewStack(ViewStackType type, ViewStack& stack);
    void UnregisterViewStack(ViewStackType type);
    ViewStack& GetStack(ViewStackType type) const;
    bool IsStackRegistered(ViewStackType type) const { return _stacks.contains(type); }

    Event<ViewStackType> OnViewStackRegistered;

private:
    std::map<ViewStackType, ViewStack*> _stacks;
};

}
