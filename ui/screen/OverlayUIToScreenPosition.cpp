/*
 * Moves its item on each late frame, so that the item's middle follows a registered position.
 */
#include "ui/screen/OverlayUIToScreenPosition.h"

#include <QQuickItem>

namespace Quillmere {

void OverlayUIToScreenPosition::lateFrame(double) {
    auto* item = qobject_cast<QQuickItem*>(object());
    if (!item || !item->parentItem() || !_positions->HasKey(_key)) return;
    const QPointF target = _positions->GetPosition(_key).ScreenPosition.toPointF();
    // An item's position is in its parent's units, so the scene point is mapped there first.
    item->setPosition(item->parentItem()->mapFromScene(target) + _offset - item->boundingRect().center());
}

}
