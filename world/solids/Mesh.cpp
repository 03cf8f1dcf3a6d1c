#include "world/solids/Mesh.h"

#include <algorithm>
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
    std::vector<size_t> order(_vertices.size());
    std::iota(order.begin(), order.end(), 0);
    auto place = [this](size_t i) {
        auto& p = _vertices[i].position;
        return std::tuple(std::lround(p.x() * 1000), std::lround(p.y() * 1000), std::lround(p.z() * 1000));
    };
    std::ranges::sort(order, {}, place);

    std::vector<QVector3D> normals(_vertices.size());
    for (auto first = order.begin(); first != order.end();) {
        auto last = std::find_if(first, order.end(), [&](size_t i) { return place(i) != place(*first); });
        for (auto i : std::ranges::subrange(first, last)) {
            auto own = _vertices[i].normal.normalized();
            for (auto j : std::ranges::subrange(first, last)) {
                auto& other = _vertices[j].normal;
                if (QVector3D::dotProduct(own, other.normalized()) > RoundEdge) normals[i] += other;
            }
        }
        first = last;
    }
    for (size_t i = 0; i < _vertices.size(); ++i) {
        auto& vertex = _vertices[i];
        vertex.normal = normals[i].normalized();
        // Less of the sky reaches what looks down.
        float sky = 0.86f + 0.14f * vertex.normal.y();
        vertex.red = linear(color.redF()) * sky;
        vertex.green = linear(color.greenF()) * sky;
        vertex.blue = linear(color.blueF()) * sky;
    }
}

void Mesh::add(const Mesh& other, const QMatrix4x4& place, float brightness) {
    auto turn = place.normalMatrix();
    for (auto vertex : other._vertices) {
        vertex.position = place.map(vertex.position);
        auto& n = vertex.normal;
        auto* m = turn.constData();
        n = QVector3D(m[0] * n.x() + m[3] * n.y() + m[6] * n.z(), m[1] * n.x() + m[4] * n.y() + m[7] * n.z(),
                      m[2] * n.x() + m[5] * n.y() + m[8] * n.z())
                .normalized();
        vertex.red *= brightness;
        vertex.green *= brightness;
        vertex.blue *= brightness;
        _vertices.push_back(vertex);
    }
}

}
