#pragma once

#include <QColor>
#include <QMatrix4x4>
#include <QRectF>
#include <QVector3D>

#include <vector>

namespace Quillmere {

/// Coloured triangles, on their way to becoming the geometry of a solid.
class Mesh {
public:
    /// As the graphics card reads it. Colours are linear.
    struct Vertex {
        QVector3D position, normal;
        float red = 1, green = 1, blue = 1, alpha = 1;
    };
    using Ring = std::vector<QVector3D>;

    void triangle(const QVector3D& a, const QVector3D& b, const QVector3D& c);
    void quad(const QVector3D& a, const QVector3D& b, const QVector3D& c, const QVector3D& d);
    /// A lid over a ring, which its middle must see whole.
    void lid(const Ring& ring);
    /// Joins rings of equal length, which run against the clock as seen from the last one, and closes that one.
    void loft(const std::vector<Ring>& rings);

    /// Gives the triangles their colour and normals; edges blunter than 50° become round. Then only add() is left.
    void finish(const QColor& color);

    /// `place` may turn, move and scale alike in all directions.
    void add(const Mesh& other, const QMatrix4x4& place, float brightness = 1);

    /// The triangles that reach into `area` of the ground, or those that don't.
    Mesh split(const QRectF& area, bool within) const;

    const std::vector<Vertex>& vertices() const { return _vertices; }
    /// Three for each triangle, once the mesh is finished.
    const std::vector<quint32>& indices() const { return _indices; }

private:
    float x(quint32 index) const { return _vertices[index].position.x(); }
    float z(quint32 index) const { return _vertices[index].position.z(); }

    std::vector<Vertex> _vertices;
    std::vector<quint32> _indices;
};

}
