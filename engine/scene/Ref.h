#pragma once

#include "engine/scene/SceneTree.h"

#include <QPointer>

namespace Quillmere {

/// A pointer to a scene object or component that it does not own. It reads as null as soon as the object is to be
/// destroyed, though that happens only at the end of the frame.
template<class T>
class Ref {
public:
    Ref(T* object = nullptr) : _object(object), _typed(object) {}

    T* get() const { return _object && !isDoomed(_object) ? _typed : nullptr; }
    T* operator->() const { return get(); }
    T& operator*() const { return *get(); }
    explicit operator bool() const { return get(); }
    bool operator==(const Ref& other) const { return get() == other.get(); }

private:
    QPointer<QObject> _object;
    T* _typed;
};

}
