#pragma once

#include <QObject>
#include <QPointer>

#include <functional>
#include <vector>

/// The tree of scene objects: Qt Quick items, 3D nodes and the components on them.
namespace Quillmere {

/// The parent of an object: the visual parent of an item or node, or else the QObject parent.
QObject* placeOf(const QObject* object);

/// Puts an object last, so on top, into another one. It keeps its position relative to its place.
void putInto(QObject& object, QObject* place);

/// Shows or hides an object, and so activates or deactivates its components.
void setShown(QObject& object, bool shown);

/// Whether the object and all its ancestors up to the root are visible.
bool isShownBelow(const QObject* object, const QObject* root);

/// Whether the object, or one it stands in, is about to be destroyed.
bool isDoomed(const QObject* object);

/// The objects to be destroyed when the frame ends. The list is nearly always empty, so that checking it is cheap.
extern std::vector<QPointer<QObject>> doomed;

/// The first T among the direct children of an object: its components.
template<class T>
T* findOn(const QObject* object) {
    if (object)
        for (QObject* child : object->children())
            if (T* found = dynamic_cast<T*>(child)) return found;
    return nullptr;
}

/// Calls the function for the object and all that stands in it, inactive ones included, places first.
void forEachBelow(QObject& object, const std::function<void(QObject&)>& function);

template<class T>
T* findBelow(QObject* object) {
    T* found = nullptr;
    if (object)
        forEachBelow(*object, [&](QObject& below) {
            if (!found) found = dynamic_cast<T*>(&below);
        });
    return found;
}

}
