#pragma once

#include "engine/scene/Component.h"
#include "world/roads/PathMesh.h"

#include <QQuaternion>

namespace Quillmere {

/// Distributes decorations along a ribbon: `starts` holds the position of each one.
class PathDecorator : public QObject {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::PathMesh* path MEMBER _path NOTIFY changed)
    /// The number of decorations on each segment of the ribbon.
    Q_PROPERTY(float density MEMBER _density NOTIFY changed)
    Q_PROPERTY(QList<qreal> starts READ starts NOTIFY changed)
public:
    QList<qreal> starts() const;

    /// From 0 to 1.
    QVector3D GetPosition(float progress) const;
    QQuaternion GetRotation(float progress) const;

signals:
    void changed();

private:
    QVector3D placeAt(float segment) const { return _path->GetPosition(segment) + _path->GetHeight(segment); }

    PathMesh* _path = nullptr;
    float _density = 0.5f;
};

/// A decoration that moves along a ribbon in a loop. Its look binds its position to this.
class PathDecoration : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::PathDecorator* decorator MEMBER _parent)
    Q_PROPERTY(float pathProgress MEMBER _pathProgress)
    /// The share of the ribbon that it covers in a second.
    Q_PROPERTY(float progressSpeed MEMBER _progressSpeed)
    Q_PROPERTY(QVector3D position MEMBER _position NOTIFY moved)
    Q_PROPERTY(QQuaternion rotation MEMBER _rotation NOTIFY moved)

signals:
    void moved();

protected:
    INJECT(PathDecoration)
    void frame(double seconds) override;

private:
    PathDecorator* _parent = nullptr;
    float _pathProgress = 0;
    float _progressSpeed = 0.5f;
    static constexpr QPointF limitProgress{0.1, 0.9}; ///< the decoration moves from the first to the second in a loop
    QVector3D _position;
    QQuaternion _rotation;
};

}
