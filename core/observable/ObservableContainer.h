#pragma once

#include "core/observable/ObservableObject.h"

namespace Quillmere {

/// An observable without options of its own. Its owner declares them, and notifies their observers.
class ObservableContainer : public ObservableObject {
public:
    using ObservableObject::notifyObservers;
};

}
