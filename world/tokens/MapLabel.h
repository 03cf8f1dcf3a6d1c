#pragma once

#include "engine/scene/Component.h"
#include "engine/world/Collider.h"

#include <QQuickItem>

namespace Quillmere {

class Camera;
class MapLabel;

/// Where the labels of the map lie: an item below the rest of the interface.
class MapLabelPlace {
public:
    MapLabelPlace() = default;

    Ref<QQuickItem> item;
    std::vector<MapLabel*> labels;
};

/// Makes the item on which it stands the place for the map's labels, and lays them out so that none covers a town or
/// another label. Signs choose before figures, and among each those near the middle of the screen first.
class MapLabelLayer : public Component {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(MapLabelPlace& place, Camera* camera);

protected:
    INJECT(MapLabelLayer)
    void lateFrame(double /*seconds*/) override { layOut(); }

private:
    void layOut() const;

    MapLabelPlace* _place = nullptr;
};

/// Lays the item on which it stands into the interface, where it hangs below something on the map. Though it is drawn
/// there it belongs to the map, which can be moved with a finger on it.
class MapLabel : public Collider {
    Q_OBJECT
    QML_ELEMENT
    /// The nodes at which it may hang, the best first.
    Q_PROPERTY(QVariantList anchors MEMBER _anchors)
    /// The town whose sign it is: a tap on the label is a tap on this node. A mere figure has none.
    Q_PROPERTY(QObject* node MEMBER _node)
    Q_PROPERTY(QSizeF size MEMBER _size)
    /// What is left of it where the whole has no room. Empty: it cannot fold.
    Q_PROPERTY(QSizeF foldedSize MEMBER _foldedSize)
    Q_PROPERTY(bool folded MEMBER _folded NOTIFY laidOut)
    /// It has found room.
    Q_PROPERTY(bool placed MEMBER _placed NOTIFY laidOut)
public:
    void Construct(Colliders& colliders, MapLabelPlace& place, Camera& camera);

    std::optional<float> distanceOn(const Ray& ray) const override;
    QObject* target() const override { return _node; }

    /// All these are in the units of the layer.
    QRectF area() const { return _area; }
    /// Empty for a figure, and behind the camera.
    QRectF areaOfTown() const;
    double distanceFromMiddle() const;
    /// Takes the first of its places that is not taken yet, and adds it.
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
    void show(const QRectF& area, bool folded);

    MapLabelPlace* _place = nullptr;
    Camera* _camera = nullptr;
    QVariantList _anchors;
    QObject* _node = nullptr;
    QSizeF _size, _foldedSize;
    QRectF _area;
    bool _folded = false;
    bool _placed = false;
};

}
