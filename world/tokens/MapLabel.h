#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Ref.h"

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

/// Lays the item on which it stands into the interface, where it hangs below something on the map.
class MapLabel : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QObject* node MEMBER _node)
public:
    void Construct(const MapLabelPlace& place, Camera& camera);

protected:
    INJECT(MapLabel)
    void created() override;
    void frame(double seconds) override;

private:
    void follow();

    Camera* _camera = nullptr;
    QObject* _node = nullptr;
};

}
