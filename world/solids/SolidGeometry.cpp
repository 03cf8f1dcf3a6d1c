#include "world/solids/SolidGeometry.h"

namespace Quillmere {

namespace {

template<class T>
QByteArray bytesOf(const std::vector<T>& values) {
    return {reinterpret_cast<const char*>(values.data()), qsizetype(values.size() * sizeof(T))};
}

}

void SolidGeometry::setPart(SolidPart* part) {
    if (_part) _part->disconnect(this);
    _part = part;
    if (_part) connect(_part, &SolidPart::changed, this, &SolidGeometry::rebuildSoon);
    rebuildSoon();
}

void SolidGeometry::componentComplete() {
    QQuick3DGeometry::componentComplete();
    _complete = true;
    rebuild();
}

/// Several changes at once cost one rebuild.
void SolidGeometry::rebuildSoon() {
    if (!_complete || _outdated) return;
    _outdated = true;
    QMetaObject::invokeMethod(this, &SolidGeometry::rebuild, Qt::QueuedConnection);
}

void SolidGeometry::rebuild() {
    _outdated = false;
    Mesh mesh;
    if (_part) _part->addTo(mesh);
    clear();
    QVector3D low, high;
    for (auto& vertex : mesh.vertices()) {
        for (int axis = 0; axis < 3; ++axis) {
            low[axis] = std::min(low[axis], vertex.position[axis]);
            high[axis] = std::max(high[axis], vertex.position[axis]);
        }
    }
    setVertexData(bytesOf(mesh.vertices()));
    setIndexData(bytesOf(mesh.indices()));
    setStride(sizeof(Mesh::Vertex));
    setPrimitiveType(PrimitiveType::Triangles);
    addAttribute(Attribute::PositionSemantic, offsetof(Mesh::Vertex, position), Attribute::F32Type);
    addAttribute(Attribute::NormalSemantic, offsetof(Mesh::Vertex, normal), Attribute::F32Type);
    addAttribute(Attribute::ColorSemantic, offsetof(Mesh::Vertex, red), Attribute::F32Type);
    addAttribute(Attribute::IndexSemantic, 0, Attribute::U32Type);
    setBounds(low, high);
    update();
}

}
