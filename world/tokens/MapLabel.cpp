#include "world/tokens/MapLabel.h"

#include "engine/world/Axes.h"
#include "engine/world/Camera.h"

#include <QPolygonF>

namespace Quillmere {

namespace {

/// The least distance from the edges of the screen, in units of the interface.
constexpr double margin = 8;
/// The outline of a town relative to its middle: its front edge on the ground, and its roofs at the back.
constexpr QVector3D cornersOfTown[] = {{-10, 0, -7}, {10, 0, -7}, {-10, 5.5, 4}, {10, 5.5, 4}};

}

void MapLabelLayer::Construct(MapLabelPlace& place, Camera* camera) {
    _place = &place;
    place.item = qobject_cast<QQuickItem*>(object());
    // The camera moves after the late frames of components, so the labels are laid out when it changes.
    if (camera) camera->changed.add(this, &MapLabelLayer::layOut);
}

void MapLabelLayer::layOut() const {
    std::vector<QRectF> taken;
    for (const QVariant& each : _counters)
        if (const auto* counter = each.value<QQuickItem*>(); counter->isVisible())
            taken.push_back(counter->mapRectToItem(_place->item.get(), counter->boundingRect()));
    std::vector<std::tuple<bool, double, MapLabel*>> order;
    for (MapLabel* label : _place->labels) {
        if (!label->isActive()) continue;
        taken.push_back(label->areaOfTown());
        order.emplace_back(!label->target(), label->distanceFromMiddle(), label);
    }
    std::ranges::sort(order);
    for (const auto& [isFigure, distance, label] : order)
        label->findRoom(taken);
}

void MapLabel::Construct(Colliders& colliders, MapLabelPlace& place, Camera& camera) {
    Collider::Construct(colliders);
    _place = &place;
    _camera = &camera;
    if (place.item) item().setParentItem(place.item.get());
}

void MapLabel::created() { _place->labels.push_back(this); }

void MapLabel::tornDown() { std::erase(_place->labels, this); }

std::optional<QPointF> MapLabel::pointOf(const QVector3D& place) const {
    const auto point = _camera->screenPositionOf(place);
    if (!point) return std::nullopt;
    return item().parentItem()->mapFromScene(point->toPointF());
}

QRectF MapLabel::areaOfTown() const {
    if (!_node) return {};
    QPolygonF outline;
    for (const QVector3D corner : cornersOfTown)
        if (const auto point = pointOf(worldPositionOf(*_node) + corner)) outline << *point;
    return outline.boundingRect();
}

double MapLabel::distanceFromMiddle() const {
    return (worldPositionOf(*_anchors.first().value<QObject*>()) - _camera->lookAtTarget()).length();
}

QRectF MapLabel::areaAt(const QVariant& anchor, QSizeF size) const {
    const auto point = pointOf(worldPositionOf(*anchor.value<QObject*>()));
    if (!point || size.isEmpty()) return {};
    QRectF area(*point - QPointF(size.width() / 2, _node ? 0 : size.height() / 2), size);
    // A label near the edge of the screen is moved inwards, so that it can be read completely.
    const double width = item().parentItem()->width();
    if (point->x() >= 0 && point->x() <= width)
        area.moveLeft(std::max(margin, std::min(area.left(), width - margin - size.width())));
    return area;
}

void MapLabel::findRoom(std::vector<QRectF>& taken) {
    for (int form = 0; form < _sizes.size(); ++form)
        for (const QVariant& anchor : std::as_const(_anchors)) {
            const QRectF area = areaAt(anchor, _sizes[form].toSizeF());
            if (area.isEmpty() ||
                std::ranges::any_of(taken, [&](const QRectF& other) { return other.intersects(area); }))
                continue;
            taken.push_back(area.adjusted(-4, -2, 4, 2));
            return show(area, form);
        }
    show({}, _form);
}

void MapLabel::show(const QRectF& area, int form) {
    _area = area;
    const bool placed = !area.isEmpty();
    if (placed) item().setPosition(area.topLeft());
    if (_placed == placed && _form == form) return;
    _placed = placed;
    _form = form;
    emit laidOut();
}

/// The distance is 0 because the label lies in front of everything on the map.
std::optional<float> MapLabel::distanceOn(const Ray& ray) const {
    const auto point = _node && _placed ? pointOf(ray.at(1)) : std::nullopt;
    if (!point || !_area.contains(*point)) return std::nullopt;
    return 0.f;
}

}
