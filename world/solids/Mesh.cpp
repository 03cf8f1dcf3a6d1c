#include "world/solids/Mesh.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numeric>

namespace Quillmere {

namespace {

/// Edges that turn less than this are shaded as if they were round.
const float RoundEdge = std::cos(qDegreesToRadians(50.0f));

float linear(float share) { return share <= 0.04045f ? share / 12.92f : std::pow((share + 0.055f) / 1.055f, 2.4f); }

QVector3D middle(const Mesh::Ring& ring) {
    return std::accumulate(ring.begin(), ring.end(), QVector3D()) / float(ring.size());
}

}

void Mesh::triangle(const QVector3D& a, const QVector3D& b, const QVector3D& c) {
    // The length of this normal is the triangle's weight among its neighbours; see finish().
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
    // Corners that meet in one place, to the millimetre, stand side by side.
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

    std::vector<QVector3D> normals(_vertices.size());
    for (auto first = corners.begin(); first != corners.end();) {
        const auto last = std::find_if(first, corners.end(), [&](auto& other) { return other.place != first->place; });
        const std::ranges::subrange meeting(first, last);
        for (const Corner& corner : meeting) {
            const QVector3D own = _vertices[corner.index].normal.normalized();
            for (const Corner& neighbour : meeting) {
                const QVector3D& other = _vertices[neighbour.index].normal;
                if (QVector3D::dotProduct(own, other) > RoundEdge * other.length()) normals[corner.index] += other;
            }
        }
        first = last;
    }

    const QVector3D light(linear(color.redF()), linear(color.greenF()), linear(color.blueF()));
    for (size_t i = 0; i < _vertices.size(); ++i) {
        Vertex& vertex = _vertices[i];
        vertex.normal = normals[i].normalized();
        // Less of the sky reaches what looks down.
        const float sky = 0.86f + 0.14f * vertex.normal.y();
        vertex.red = light.x() * sky;
        vertex.green = light.y() * sky;
        vertex.blue = light.z() * sky;
    }
}

void Mesh::add(const Mesh& other, const QMatrix4x4& place, float brightness) {
    const float scale = place.column(0).toVector3D().length();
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
