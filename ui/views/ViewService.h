#pragma once

#include "engine/events/Event.h"
#include "ui/views/ViewStackType.h"

#include <map>

namespace Quillmere {

class ViewStack;

/// Finds the view stack of a type, for services that open views without access to the scene's objects.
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
