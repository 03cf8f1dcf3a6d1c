#include "world/shapes/ShadowMap.h"

#include "world/shapes/SolidGeometry.h"

#include <cmath>

namespace Quillmere {

namespace {

/// A hash of a solid's shape and position, which does not change when the solid only turns, bobs or sways.
std::size_t fingerprintOf(const SolidGeometry& geometry, const QMatrix4x4& place) {
    const QVector3D foot = place.column(3).toVector3D() / 4;
    const float size = place.column(1).toVector3D().length() * 8;
    return qHashMulti(0, geometry.revision(), qRound(foot.x()), qRound(foot.z()), qRound(size));
}

}

struct ShadowMap::Census {
    std::vector<ShadowCaster> casters;
    Sightings sightings;
    std::size_t fingerprint = 0;
};

ShadowMap::ShadowMap() {
    setFormat(RGBA8);
    show({.area = _area, .size = {1, 1}, .rgba = QByteArray(4, 0)});
}

void ShadowMap::check() {
    if (!_scene || !_drawing.isDone()) return;
    Census census;
    collect(*_scene, census);
    _sightings = census.sightings;
    if (std::exchange(_fingerprint, census.fingerprint) == census.fingerprint) return;

    _drawing = inBackground([casters = std::move(census.casters), sun = _sun, limit = _limit] {
        return ShadowPicture::of(casters, sun, limit);
    });
    _drawn = _drawing.whenDone([this] {
        if (!_drawing.hasFailed()) show(_drawing.result());
    });
}

void ShadowMap::collect(QQuick3DObject& node, Census& census) const {
    if (!node.property("visible").toBool()) return;
    if (const auto* geometry = qobject_cast<SolidGeometry*>(node.property("geometry").value<QObject*>())) {
        if (node.property("shadows").isValid() && node.property("receivesShadows").toBool())
            node.setProperty("shadows", QVariant::fromValue(_offered));
        if (node.property("castsShadows").toBool()) {
            const auto place = node.property("sceneTransform").value<QMatrix4x4>();
            census.casters.push_back({geometry->vertexData(), geometry->stride(), geometry->indexData(),
                                      geometry->hasShortIndices(), place});
            const auto last = _sightings.find(geometry->revision());
            const bool isMoving = last != _sightings.end() && last->place != place;
            const std::size_t fingerprint = isMoving ? last->fingerprint : fingerprintOf(*geometry, place);
            census.sightings.insert(geometry->revision(), {place, fingerprint});
            census.fingerprint += fingerprint;
        }
    }
    for (QQuick3DObject* child : node.childItems())
        collect(*child, census);
}

void ShadowMap::show(const ShadowPicture& picture) {
    _area = picture.area;
    setSize(picture.size);
    setTextureData(picture.rgba);
    emit drawn();
}

}
