#pragma once

#include "engine/scene/Ref.h"
#include "engine/world/Collider.h"

#include <QQuickItem>

namespace Quillmere {

class Camera;

/// Where the labels of the map lie: an item below the rest of the interface.
class MapLabelPlace {
public:
    MapLabelPlace() = default;

    Ref<QQuickItem> item;
};

/// Makes the item on which it stands the place for the map's labels.
class MapLabelLayer : public Component {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(MapLabelPlace& place) { place.item = qobject_cast<QQuickItem*>(object()); }

protected:
    INJECT(MapLabelLayer)
};

/// Lays the item on which it stands into the interface, where it hangs below something on the map. Though it is drawn
/// there it belongs to the map, which can be moved with a finger on it. Who taps it taps its node.
class MapLabel : public Collider {
    Q_OBJECT
    QML_ELEMENT
    /// Where it hangs.
    Q_PROPERTY(QObject* anchor MEMBER _anchor)
    Q_PROPERTY(QObject* node MEMBER _node)
public:
    void Construct(Colliders& colliders, const MapLabelPlace& place, Camera& camera);

    std::optional<float> distanceOn(const Ray& ray) const override;
    QObject* target() const override { return _node; }

protected:
    INJECT(MapLabel)
    void created() override;
    void frame(double seconds) override;

private:
    QQuickItem& item() const { return *qobject_cast<QQuickItem*>(object()); }
    void follow();

    Camera* _camera = nullptr;
    QObject* _anchor = nullptr;
    QObject* _node = nullptr;
};

}
