#pragma once

#include <QColor>
#include <QMatrix4x4>
#include <QVector3D>

#include <span>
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

    struct Bounds {
        QVector3D low, high;
    };
    Bounds bounds() const { return boundsOf(_indices); }

    /// Triangles that lie near each other, and follow each other in the indices.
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
