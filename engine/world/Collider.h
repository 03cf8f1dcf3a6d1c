#pragma once

#include "engine/scene/Component.h"
#include "engine/world/Ray.h"

#include <QVector3D>

namespace Quillmere {

class Colliders;

/// Makes the node that it stands on an object that can be tapped: a box on the ground, whatever the node looks like.
class Collider : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QVector3D size MEMBER _size)
public:
    void Construct(Colliders& colliders) { _colliders = &colliders; }

    /// The distance along the ray at which it hits this collider.
    virtual std::optional<float> distanceOn(const Ray& ray) const;
    /// The object that a tap on this collider selects.
    virtual QObject* target() const { return object(); }

protected:
    INJECT(Collider)
    void enabled() override;
    void disabled() override;

private:
    Colliders* _colliders = nullptr;
    QVector3D _size{1, 1, 1};
};

/// All that can be tapped in one view.
class Colliders {
public:
    /// The nearest object on the ray, or none.
    QObject* firstOn(const Ray& ray) const;

private:
    friend class Collider;
    std::vector<const Collider*> _all;
};

}
