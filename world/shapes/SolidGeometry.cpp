#include "world/shapes/SolidGeometry.h"

#include <QRectF>

#include <algorithm>
#include <limits>
#include <utility>

namespace Quillmere {

namespace {

template<class T>
QByteArray bytesOf(const std::vector<T>& values) {
    return {reinterpret_cast<const char*>(values.data()), qsizetype(values.size() * sizeof(T))};
}

}

// Qt divides by it, even when there is nothing to draw.
SolidGeometry::SolidGeometry() { setStride(sizeof(Mesh::Vertex)); }

void SolidGeometry::setPart(SolidPart* part) {
    if (_part) _part->disconnect(this);
    _part = part;
    if (_part) connect(_part, &SolidPart::changed, this, &SolidGeometry::rebuildSoon);
    rebuildSoon();
}

void SolidGeometry::componentComplete() {
    QQuick3DGeometry::componentComplete();
    _complete = true;
    if (_needed) rebuild();
}

void SolidGeometry::setNeeded(bool needed) {
    _needed = needed;
    if (_complete && _needed) rebuild();
}

/// Several changes at once cost one rebuild.
void SolidGeometry::rebuildSoon() {
    if (!_complete || std::exchange(_outdated, true) || !_needed) return;
    QMetaObject::invokeMethod(this, &SolidGeometry::rebuild, Qt::QueuedConnection);
}

void SolidGeometry::rebuild() {
    if (!_part || !std::exchange(_outdated, false)) return;
    Mesh mesh;
    _part->addTo(mesh);
    if (!_beyond) return show(mesh);
    const QRectF area({-_area.width() / 2, -_area.height() / 2}, _area);
    _beyond->show(mesh.split(area, false));
    show(mesh.split(area, true));
    // Shadows are fine when the space is small in which they fall.
    const auto within = [&](QVector3D place) {
        place.setX(std::clamp(place.x(), float(area.left()), float(area.right())));
        place.setZ(std::clamp(place.z(), float(area.top()), float(area.bottom())));
        return place;
    };
    setBounds(within(boundsMin()), within(boundsMax()));
}

void SolidGeometry::show(const Mesh& mesh) {
    clear();
    QVector3D low, high;
    for (auto& vertex : mesh.vertices()) {
        for (int axis = 0; axis < 3; ++axis) {
            low[axis] = std::min(low[axis], vertex.position[axis]);
            high[axis] = std::max(high[axis], vertex.position[axis]);
        }
    }
    setVertexData(bytesOf(mesh.vertices()));
    const auto& indices = mesh.indices();
    const bool isSmall = mesh.vertices().size() < std::numeric_limits<quint16>::max();
    setIndexData(isSmall ? bytesOf(std::vector<quint16>(indices.begin(), indices.end())) : bytesOf(indices));
    setStride(sizeof(Mesh::Vertex));
    setPrimitiveType(PrimitiveType::Triangles);
    addAttribute(Attribute::PositionSemantic, offsetof(Mesh::Vertex, position), Attribute::F32Type);
    addAttribute(Attribute::NormalSemantic, offsetof(Mesh::Vertex, normal), Attribute::F32Type);
    addAttribute(Attribute::ColorSemantic, offsetof(Mesh::Vertex, red), Attribute::F32Type);
    addAttribute(Attribute::IndexSemantic, 0, isSmall ? Attribute::U16Type : Attribute::U32Type);
    setBounds(low, high);
    update();
}

}
