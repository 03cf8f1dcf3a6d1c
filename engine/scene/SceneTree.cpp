#include "engine/scene/SceneTree.h"

#include <QQuick3DObject>
#include <QQuickItem>
#include <QSet>

#include <algorithm>

namespace Quillmere {

std::vector<QPointer<QObject>> doomed;

QObject* placeOf(const QObject* object) {
    if (const auto* item = qobject_cast<const QQuickItem*>(object)) {
        if (item->parentItem()) return item->parentItem();
    } else if (const auto* node = qobject_cast<const QQuick3DObject*>(object)) {
        // The root of a 3D scene does not know its view, but the QObject parent of its nodes leads there.
        if (QQuick3DObject* place = node->parentItem(); place && (place->parentItem() || place->parent())) return place;
    }
    return object->parent();
}

void putInto(QObject& object, QObject* place) {
    object.setParent(place);
    if (auto* item = qobject_cast<QQuickItem*>(&object)) {
        auto* placeItem = qobject_cast<QQuickItem*>(place);
        if (item->parentItem() == placeItem && placeItem && placeItem->childItems().last() != item)
            item->stackAfter(placeItem->childItems().last());
        item->setParentItem(placeItem);
    } else if (auto* node = qobject_cast<QQuick3DObject*>(&object)) {
        // A node that is put into a view goes to the root of its scene.
        QObject* scene = qobject_cast<QQuickItem*>(place) ? place->property("scene").value<QObject*>() : place;
        node->setParentItem(qobject_cast<QQuick3DObject*>(scene));
    }
}

void setShown(QObject& object, bool shown) { object.setProperty("visible", shown); }

bool isShownBelow(const QObject* object, const QObject* root) {
    // An item knows its ancestors' visibility, a node only its own.
    bool itemSeen = false;
    for (; object; object = placeOf(object)) {
        if (object == root) return true;
        if (const auto* item = qobject_cast<const QQuickItem*>(object)) {
            if (!itemSeen && !item->isVisible()) return false;
            itemSeen = true;
        } else if (qobject_cast<const QQuick3DObject*>(object)) {
            if (const QVariant visible = object->property("visible"); visible.isValid() && !visible.toBool())
                return false;
        }
    }
    return false;
}

bool isDoomed(const QObject* object) {
    if (doomed.empty()) return false;
    for (; object; object = placeOf(object))
        if (std::ranges::find(doomed, object, &QPointer<QObject>::data) != doomed.end()) return true;
    return false;
}

void forEachBelow(QObject& object, const std::function<void(QObject&)>& function) {
    // An item has visual children and QObject children, which need not be the same.
    QSet<QObject*> seen{&object};
    std::vector<QObject*> found{&object};
    const auto add = [&](const auto& children) {
        for (QObject* child : children)
            if (const auto before = seen.size(); seen.insert(child), seen.size() > before) found.push_back(child);
    };
    for (std::size_t i = 0; i < found.size(); ++i) {
        QObject* next = found[i];
        // Qt WebEngine is built without run-time type information: a dynamic_cast of its objects crashes.
        if (next->isQuickItemType() && next->inherits("QQuickWebEngineView")) continue;
        function(*next);
        if (const auto* item = qobject_cast<QQuickItem*>(next)) add(item->childItems());
        if (const auto* node = qobject_cast<QQuick3DObject*>(next)) add(node->childItems());
        add(next->children());
    }
}

}
