#include "world/tokens/MapLabel.h"

#include "engine/world/Axes.h"
#include "engine/world/Camera.h"

namespace Quillmere {

void MapLabel::Construct(const MapLabelPlace& place, Camera& camera) {
    _camera = &camera;
    if (place.item) qobject_cast<QQuickItem*>(object())->setParentItem(place.item.get());
}

void MapLabel::created() {
    // The camera moves late in the frame, and the label with it.
    _camera->changed.add(this, &MapLabel::follow);
}

void MapLabel::frame(double) { follow(); }

void MapLabel::follow() {
    auto* item = qobject_cast<QQuickItem*>(object());
    const auto place = _camera->screenPositionOf(worldPositionOf(*_node));
    if (!place || !item->parentItem()) return;
    item->setPosition(item->parentItem()->mapFromScene(place->toPointF()) + _offset - QPointF(item->width() / 2, 0));
}

}
