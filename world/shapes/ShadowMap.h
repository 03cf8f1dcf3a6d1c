#pragma once

#include "engine/routines/Task.h"
#include "world/shapes/ShadowPicture.h"

#include <QHash>
#include <QMatrix4x4>
#include <QQuick3DTextureData>
#include <QRectF>

namespace Quillmere {

/// The shadows of all solids in a scene. The shadows are computed only when a solid is added, removed, changes its
/// shape or comes to rest in another place, and on another thread. A solid that turns on the spot keeps its shadow; one
/// that moves about must have `castsShadows` off.
class ShadowMap : public QQuick3DTextureData {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQuick3DObject* scene MEMBER _scene)
    /// The direction in which the light falls.
    Q_PROPERTY(QVector3D sun MEMBER _sun)
    /// The part of the ground that may get shadows. They are finer when it is small.
    Q_PROPERTY(QRectF limit MEMBER _limit)
    /// The texture that solids which receive shadows get as their property `shadows`.
    Q_PROPERTY(QObject* offered MEMBER _offered)
    /// The part of the ground that the picture shows.
    Q_PROPERTY(QRectF area MEMBER _area NOTIFY drawn)

public:
    ShadowMap();

    /// Looks for changes in the scene. Some calls in a second are enough.
    Q_INVOKABLE void check();

signals:
    void drawn();

private:
    /// A solid as the last check saw it.
    struct Sighting {
        QMatrix4x4 place;
        /// The fingerprint of the place where the solid last stood still.
        std::size_t fingerprint;
    };
    /// The solids by the revision of their geometry.
    using Sightings = QHash<quint64, Sighting>;
    struct Census;

    void collect(QQuick3DObject& node, Census& census) const;
    void show(const ShadowPicture& picture);

    QQuick3DObject* _scene = nullptr;
    QVector3D _sun{0, -1, 0};
    QRectF _limit;
    QObject* _offered = nullptr;
    QRectF _area{0, 0, 1, 1};
    Sightings _sightings;
    std::size_t _fingerprint = 0;
    Task<ShadowPicture> _drawing = Task<ShadowPicture>::completed();
    Subscription _drawn;
};

}
