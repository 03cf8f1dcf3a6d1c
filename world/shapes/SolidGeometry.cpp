/*
 * Turns a tree of parts into vertex and index buffers for Qt Quick 3D. A change only marks the
 * geometry as outdated and queues a rebuild; the work is done once the component is complete and
 * the solid is needed. `rebuild` collects the triangles of the part in a mesh, and `show` replaces
 * all buffers, attributes and tiles with those of the new mesh.
 */
#include "world/shapes/SolidGeometry.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <utility>

namespace Quillmere {

namespace {

template<class T>
QByteArray bytesOf(const std::vector<T>& values) {
    return {reinterpret_cast<const char*>(values.data()), qsizetype(values.size() * sizeof(T))};
}

/// Three numbers from 0 to 1 as the bytes of a whole number, which a float holds exactly.
float packed(QVector3D shares) {
    // 254 is even, so 0.5 becomes exactly 127 and a normal's 0 survives the packing. The largest
    // sum, 254 * 65793 = 16711422, is below 2^24, up to which a float holds whole numbers exactly.
    const auto byte = [](float share) { return std::round(254 * std::clamp(share, 0.f, 1.f)); };
    return byte(shares.x()) + 256 * byte(shares.y()) + 65536 * byte(shares.z());
}

/// A vertex in half the memory. MattCorners.glsl unpacks it.
struct CompactVertex {
    explicit CompactVertex(const Mesh::Vertex& vertex)
        : position(vertex.position),
          normal(packed((vertex.normal + QVector3D(1, 1, 1)) / 2)),
          colour(packed({rootOf(vertex.red), rootOf(vertex.green), rootOf(vertex.blue)})) {}

    /// The light that full bytes stand for. MattCorners.glsl knows it too.
    static constexpr float brightest = 1.25f;
    /// Roots keep the differences between dark colours.
    static float rootOf(float light) { return std::sqrt(light / brightest); }

    // Stays first, for a ShadowCaster reads the position at the start of each vertex.
    QVector3D position;
    // These two must stay neighbours: `setVertices` hands them over as one pair of texture
    // coordinates.
    float normal, colour;
};

}

// The stride must never be 0, for Qt divides by it even when there is nothing to draw.
SolidGeometry::SolidGeometry() { setStride(sizeof(Mesh::Vertex)); }

void SolidGeometry::setPart(SolidPart* part) {
    // Otherwise changes of the former part would still cause rebuilds.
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

/// Delays the rebuild, so that several changes at once cause only one.
void SolidGeometry::rebuildSoon() {
    // The order matters: the mark is set before `_needed` is tested, so a hidden solid remembers
    // the change and `setNeeded` builds it later. If the mark was already set, nothing more is
    // queued.
    if (!_complete || std::exchange(_outdated, true) || !_needed) return;
    QMetaObject::invokeMethod(this, &SolidGeometry::rebuild, Qt::QueuedConnection);
}

void SolidGeometry::rebuild() {
    // Clears the mark before building, so that a later change can queue the next rebuild.
    if (!_part || !std::exchange(_outdated, false)) return;
    Mesh mesh;
    _part->addTo(mesh);
    show(std::move(mesh));
}

void SolidGeometry::show(Mesh mesh) {
    // Shared by all geometries and raised before use, so 0 means that nothing was shown yet.
    static quint64 revisions = 0;
    _revision = ++revisions;
    clear();
    // Tiles are ranges of the index list, so the indices are read only after this sorting.
    const std::vector<Mesh::Tile> tiles = mesh.sortIntoTiles();
    if (tiles.size() > 1)
        for (const Mesh::Tile& tile : tiles)
            addSubset(tile.firstIndex, tile.indexCount, tile.bounds.low, tile.bounds.high);
    // Instances stand far from the mesh's own bounds, so a huge box keeps the geometry from being
    // culled.
    const QVector3D far(1e4, 1e4, 1e4);
    const auto [low, high] = _everywhere ? Mesh::Bounds{-far, far} : mesh.bounds();
    setVertices(mesh.vertices());
    const auto& indices = mesh.indices();
    _hasShortIndices = mesh.vertices().size() < std::numeric_limits<quint16>::max();
    setIndexData(_hasShortIndices ? bytesOf(std::vector<quint16>(indices.begin(), indices.end())) : bytesOf(indices));
    setPrimitiveType(PrimitiveType::Triangles);
    addAttribute(Attribute::IndexSemantic, 0, _hasShortIndices ? Attribute::U16Type : Attribute::U32Type);
    setBounds(low, high);
    update();
}

void SolidGeometry::setVertices(const std::vector<Mesh::Vertex>& vertices) {
    if (_compact) {
        setVertexData(bytesOf(std::vector<CompactVertex>(vertices.begin(), vertices.end())));
        setStride(sizeof(CompactVertex));
        addAttribute(Attribute::PositionSemantic, offsetof(CompactVertex, position), Attribute::F32Type);
        addAttribute(Attribute::TexCoord0Semantic, offsetof(CompactVertex, normal), Attribute::F32Type);
    } else {
        setVertexData(bytesOf(vertices));
        setStride(sizeof(Mesh::Vertex));
        addAttribute(Attribute::PositionSemantic, offsetof(Mesh::Vertex, position), Attribute::F32Type);
        addAttribute(Attribute::NormalSemantic, offsetof(Mesh::Vertex, normal), Attribute::F32Type);
        addAttribute(Attribute::ColorSemantic, offsetof(Mesh::Vertex, red), Attribute::F32Type);
    }
}

}
