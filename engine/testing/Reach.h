#pragma once

#include <QQuickItem>
#include <QQuickWindow>

#include <algorithm>
#include <ranges>

/// Finds the controls that the player can press.
namespace Quillmere {

/// The centre of the part that lies in the window, or of the whole item when no part does.
inline QPointF centreOf(const QQuickItem& item) {
    const QRectF whole = item.mapRectToScene(item.boundingRect());
    const QRectF seen = whole & item.window()->contentItem()->boundingRect();
    return (seen.isEmpty() ? whole : seen).center();
}

/// The name of the QML file that the item was made from.
inline QString lookOf(const QQuickItem& item) { return QString(item.metaObject()->className()).section('_', 0, 0); }

/// The topmost press area or text field at this point of the window. None where a press goes through to the world.
inline QQuickItem* controlAt(QQuickItem& place, QPointF point) {
    const bool isInside = place.contains(place.mapFromScene(point));
    if (!place.isVisible() || !place.isEnabled() || (place.clip() && !isInside)) return nullptr;
    QList<QQuickItem*> children = place.childItems();
    std::ranges::stable_sort(children, {}, &QQuickItem::z);
    for (QQuickItem* child : children | std::views::reverse)
        if (QQuickItem* found = controlAt(*child, point)) return found;
    return isInside && (place.inherits("Quillmere::PressArea") || place.inherits("QQuickTextInput")) ? &place : nullptr;
}

/// Whether a press on its centre goes to the item, or to a part of it.
inline bool isInReach(const QQuickItem& item) {
    QQuickItem& screen = *item.window()->contentItem();
    const QQuickItem* control = screen.contains(centreOf(item)) ? controlAt(screen, centreOf(item)) : nullptr;
    return control && (control == &item || item.isAncestorOf(control));
}

/// The buttons and text fields that nothing covers.
inline QList<QQuickItem*> controlsInReach(QQuickItem& place) {
    if (!place.isVisible() || !place.isEnabled()) return {};
    QList<QQuickItem*> controls;
    const bool isControl = place.metaObject()->indexOfSignal("clicked()") >= 0 || place.inherits("QQuickTextInput");
    if (isControl && isInReach(place)) controls << &place;
    for (QQuickItem* child : place.childItems())
        controls << controlsInReach(*child);
    return controls;
}

}
