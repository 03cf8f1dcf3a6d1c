#include "world/shapes/Mesh.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numeric>

namespace Quillmere {

namespace {

/// Edges that turn less than this are shaded as if they were round.
const float RoundEdge = std::cos(qDegreesToRadians(50.0f));

/// A tile costs a draw call, which is worth it only where many triangles can be out of sight.
constexpr std::size_t MostTrianglesOfTile = 1500;
constexpr float LargestTile = 36;

float linear(float share) { return share <= 0.04045f ? share / 12.92f : std::pow((share + 0.055f) / 1.055f, 2.4f); }

QVector3D middle(const Mesh::Ring& ring) {
    return std::accumulate(ring.begin(), ring.end(), QVector3D()) / float(ring.size());
}

}

void Mesh::triangle(const QVector3D& a, const QVector3D& b, const QVector3D& c) {
    // The normal keeps its length, which is the triangle's weight when finish() averages the normals.
    auto normal = QVector3D::crossProduct(b - a, c - a);
    if (normal.lengthSquared() < 1e-12f) return;
    for (auto& corner : {a, b, c})
        _vertices.push_back({corner, normal});
}

void Mesh::quad(const QVector3D& a, const QVector3D& b, const QVector3D& c, const QVector3D& d) {
    triangle(a, b, c);
    triangle(a, c, d);
}

void Mesh::lid(const Ring& ring) {
    auto centre = middle(ring);
    for (size_t i = 0; i < ring.size(); ++i)
        triangle(centre, ring[i], ring[(i + 1) % ring.size()]);
}

void Mesh::loft(const std::vector<Ring>& rings) {
    for (size_t level = 1; level < rings.size(); ++level) {
        auto &low = rings[level - 1], &high = rings[level];
        for (size_t i = 0; i < low.size(); ++i) {
            auto next = (i + 1) % low.size();
            quad(low[i], low[next], high[next], high[i]);
        }
    }
    lid(rings.back());
}

void Mesh::finish(const QColor& color) {
    // Corners are sorted by their position in millimetres, so that corners in the same place are adjacent.
    struct Corner {
        std::array<long, 3> place;
        size_t index;
    };
    std::vector<Corner> corners;
    corners.reserve(_vertices.size());
    for (const Vertex& vertex : _vertices) {
        const QVector3D p = vertex.position * 1000;
        corners.push_back({{std::lrint(p.x()), std::lrint(p.y()), std::lrint(p.z())}, corners.size()});
    }
    std::ranges::sort(corners, {}, &Corner::place);

    const QVector3D light(linear(color.redF()), linear(color.greenF()), linear(color.blueF()));
    std::vector<Vertex> vertices;
    _indices.resize(_vertices.size());
    for (auto first = corners.begin(); first != corners.end();) {
        const auto last = std::find_if(first, corners.end(), [&](auto& other) { return other.place != first->place; });
        const std::ranges::subrange meeting(first, last);
        const auto known = std::ssize(vertices);
        for (const Corner& corner : meeting) {
            const QVector3D own = _vertices[corner.index].normal.normalized();
            QVector3D normal;
            for (const Corner& neighbour : meeting) {
                const QVector3D& other = _vertices[neighbour.index].normal;
                if (QVector3D::dotProduct(own, other) > RoundEdge * other.length()) normal += other;
            }
            normal.normalize();
            const auto same = std::find_if(vertices.begin() + known, vertices.end(), [&](const Vertex& vertex) {
                return QVector3D::dotProduct(vertex.normal, normal) > 0.9999f;
            });
            _indices[corner.index] = quint32(same - vertices.begin());
            if (same != vertices.end()) continue;
            // Surfaces that face down get less light from the sky.
            const QVector3D shade = light * (0.86f + 0.14f * normal.y());
            vertices.push_back({_vertices[corner.index].position, normal, shade.x(), shade.y(), shade.z()});
        }
        first = last;
    }
    _vertices = std::move(vertices);
}

Mesh::Bounds Mesh::boundsOf(std::span<const quint32> indices) const {
    if (indices.empty()) return {};
    Bounds bounds{_vertices[indices[0]].position, _vertices[indices[0]].position};
    for (const quint32 index : indices)
        for (int axis = 0; axis < 3; ++axis) {
            bounds.low[axis] = std::min(bounds.low[axis], _vertices[index].position[axis]);
            bounds.high[axis] = std::max(bounds.high[axis], _vertices[index].position[axis]);
        }
    return bounds;
}

std::vector<Mesh::Tile> Mesh::sortIntoTiles() {
    std::vector<Tile> tiles;
    addTiles(tiles, _indices);
    return tiles;
}

void Mesh::addTiles(std::vector<Tile>& tiles, std::span<quint32> indices) {
    const Bounds bounds = boundsOf(indices);
    const QVector3D size = bounds.high - bounds.low;
    const int axis = size.x() > size.z() ? 0 : 2;
    std::vector<quint32> before, behind;
    if (indices.size() > 3 * MostTrianglesOfTile && size[axis] > LargestTile) {
        const float middle = bounds.low[axis] + size[axis] / 2;
        for (auto corner = indices.begin(); corner != indices.end(); corner += 3) {
            auto& half = _vertices[*corner].position[axis] < middle ? before : behind;
            half.insert(half.end(), corner, corner + 3);
        }
    }
    if (before.empty() || behind.empty())
        return tiles.push_back({int(indices.data() - _indices.data()), int(indices.size()), bounds});
    std::ranges::copy(behind, std::ranges::copy(before, indices.begin()).out);
    addTiles(tiles, indices.first(before.size()));
    addTiles(tiles, indices.last(behind.size()));
}

void Mesh::add(const Mesh& other, const QMatrix4x4& place, float brightness) {
    const float scale = place.column(0).toVector3D().length();
    const auto before = quint32(_vertices.size());
    for (const quint32 index : other._indices)
        _indices.push_back(before + index);
    for (Vertex vertex : other._vertices) {
        vertex.position = place.map(vertex.position);
        vertex.normal = place.mapVector(vertex.normal) / scale;
        vertex.red *= brightness;
        vertex.green *= brightness;
        vertex.blue *= brightness;
        _vertices.push_back(vertex);
    }
}

}
