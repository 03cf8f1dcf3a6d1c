#include "world/tokens/MapLabel.h"

#include "engine/world/Axes.h"
#include "engine/world/Camera.h"

#include <algorithm>

namespace Quillmere {

namespace {

/// From the edges of the screen, in units of the interface.
constexpr double margin = 8;

}

void MapLabel::Construct(Colliders& colliders, const MapLabelPlace& place, Camera& camera) {
    Collider::Construct(colliders);
    _camera = &camera;
    if (place.item) item().setParentItem(place.item.get());
}

void MapLabel::created() {
    // The camera moves late in the frame, and the label with it.
    _camera->changed.add(this, &MapLabel::follow);
}

void MapLabel::frame(double) { follow(); }

void MapLabel::follow() {
    const auto place = _camera->screenPositionOf(worldPositionOf(*_anchor));
    if (!place || !item().parentItem()) return;
    QPointF position = item().parentItem()->mapFromScene(place->toPointF());
    const double width = item().parentItem()->width();
    // What stands near the edge of the screen can be read as well.
    const bool onScreen = position.x() >= 0 && position.x() <= width;
    position.rx() -= item().width() / 2;
    if (onScreen) position.setX(std::max(margin, std::min(position.x(), width - margin - item().width())));
    item().setPosition(position);
}

/// It lies before everything that stands on the map.
std::optional<float> MapLabel::distanceOn(const Ray& ray) const {
    const auto position = _camera->screenPositionOf(ray.at(1));
    if (!position || !item().contains(item().mapFromScene(position->toPointF()))) return std::nullopt;
    return 0.f;
}

}
