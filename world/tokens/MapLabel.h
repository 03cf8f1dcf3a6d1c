#pragma once

#include "engine/scene/Component.h"
#include "engine/world/Collider.h"

#include <QQuickItem>

namespace Quillmere {

class Camera;
class MapLabel;

/// The item that holds the labels of the map, below the rest of the interface.
class MapLabelPlace {
public:
    MapLabelPlace() = default;

    Ref<QQuickItem> item;
    std::vector<MapLabel*> labels;
};

/// Makes the item on which it stands the place for the map's labels, and lays them out so that none covers a town or
/// another label. Signs of towns are placed before mere figures, and within each group those near the middle of the
/// screen first.
class MapLabelLayer : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// The items of the interface under which no label may lie.
    Q_PROPERTY(QVariantList counters MEMBER _counters)
public:
    void Construct(MapLabelPlace& place, Camera* camera);

protected:
    INJECT(MapLabelLayer)
    void lateFrame(double /*seconds*/) override { layOut(); }

private:
    void layOut() const;

    MapLabelPlace* _place = nullptr;
    QVariantList _counters;
};

/// Makes the item on which it stands a label in the interface, below a node of the map. A label belongs to the map: the
/// map can be dragged with a finger on it.
class MapLabel : public Collider {
    Q_OBJECT
    QML_ELEMENT
    /// The nodes below which the label may be placed, the best first.
    Q_PROPERTY(QVariantList anchors MEMBER _anchors)
    /// The town of a sign: a tap on the label is a tap on this node. Null for a mere figure.
    Q_PROPERTY(QObject* node MEMBER _node)
    /// The sizes that the label can have, the best first. It takes the first for which there is room.
    Q_PROPERTY(QVariantList sizes MEMBER _sizes)
    /// The index of the size that it has taken.
    Q_PROPERTY(int form MEMBER _form NOTIFY laidOut)
    /// Whether there was room for the label.
    Q_PROPERTY(bool placed MEMBER _placed NOTIFY laidOut)
public:
    void Construct(Colliders& colliders, MapLabelPlace& place, Camera& camera);

    std::optional<float> distanceOn(const Ray& ray) const override;
    QObject* target() const override { return _node; }

    /// These functions return units of the layer.
    QRectF area() const { return _area; }
    /// The part of the screen that the town covers. Empty for a mere figure, and for a town behind the camera.
    QRectF areaOfTown() const;
    double distanceFromMiddle() const;
    /// Places the label in the first free area, and adds that to `taken`.
    void findRoom(std::vector<QRectF>& taken);

signals:
    void laidOut();

protected:
    INJECT(MapLabel)
    void created() override;
    void tornDown() override;

private:
    QQuickItem& item() const { return *qobject_cast<QQuickItem*>(object()); }
    std::optional<QPointF> pointOf(const QVector3D& place) const;
    QRectF areaAt(const QVariant& anchor, QSizeF size) const;
    void show(const QRectF& area, int form);

    MapLabelPlace* _place = nullptr;
    Camera* _camera = nullptr;
    QVariantList _anchors, _sizes;
    QObject* _node = nullptr;
    QRectF _area;
    int _form = 0;
    bool _placed = false;
};

}
