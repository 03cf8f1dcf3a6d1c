#pragma once

#include <QColor>
#include <QMatrix4x4>
#include <QVector3D>

#include <span>
#include <vector>

namespace Quillmere {

/// Coloured triangles, from which the geometry of a solid is made.
class Mesh {
public:
    /// A vertex in the format of the graphics card. Colours are linear.
    struct Vertex {
        QVector3D position, normal;
        float red = 1, green = 1, blue = 1, alpha = 1;
    };
    using Ring = std::vector<QVector3D>;

    void triangle(const QVector3D& a, const QVector3D& b, const QVector3D& c);
    void quad(const QVector3D& a, const QVector3D& b, const QVector3D& c, const QVector3D& d);
    /// Closes a ring by triangles around its middle, from which every corner must be visible.
    void lid(const Ring& ring);
    /// Joins rings with equal numbers of corners, and closes the last one. The corners must run counterclockwise as
    /// seen from the last ring.
    void loft(const std::vector<Ring>& rings);

    /// Sets the triangles' colour and normals; edges with an angle below 50° are shaded smoothly. Afterwards only add()
    /// may be called.
    void finish(const QColor& color);

    /// Adds another mesh. `place` may contain only rotation, translation and uniform scaling.
    void add(const Mesh& other, const QMatrix4x4& place, float brightness = 1);

    struct Bounds {
        QVector3D low, high;
    };
    Bounds bounds() const { return boundsOf(_indices); }

    /// A group of neighbouring triangles that are consecutive in the indices.
    struct Tile {
        int firstIndex, indexCount;
        Bounds bounds;
    };
    /// Halves a mesh until each piece is small or has few triangles. A building stays in one piece.
    std::vector<Tile> sortIntoTiles();

    const std::vector<Vertex>& vertices() const { return _vertices; }
    /// Three for each triangle, once the mesh is finished.
    const std::vector<quint32>& indices() const { return _indices; }

private:
    Bounds boundsOf(std::span<const quint32> indices) const;
    void addTiles(std::vector<Tile>& tiles, std::span<quint32> indices);

    std::vector<Vertex> _vertices;
    std::vector<quint32> _indices;
};

}
