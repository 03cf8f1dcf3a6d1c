/*
 * Builds a flat grid of vertices and triangles and turns it into the geometry of a terrain chunk.
 * The chunk waits until its QML properties are set, then scales the corners, colours them and
 * hands over the mesh. Tiles lie between vertices, so a side of n tiles needs n + 1 vertices.
 */
#include "devtools/samples/Terrain.h"

#include "engine/device/Log.h"

namespace Quillmere {

MeshData MeshGenerator::GenerateTerrainMesh(int meshWidth, int meshHeight) {
    MeshData mesh;
    const QVector2D middle = QVector2D(float(meshWidth - 1), float(meshHeight - 1)) / 2;
    for (int z = 0; z < meshHeight; ++z)
        for (int x = 0; x < meshWidth; ++x) {
            const int corner = mesh.AddVertex({float(x) - middle.x(), 0, middle.y() - float(z)}, Qt::white,
                                              {float(x) / float(meshWidth), float(z) / float(meshHeight)});
            // The last column and row have no tile to the right or below. With 3 vertices across,
            // corner 0 gives the triangles 0, 1, 4 and 4, 3, 0.
            if (x == meshWidth - 1 || z == meshHeight - 1) continue;
            mesh.AddTriangle(corner, corner + 1, corner + meshWidth + 1);
            mesh.AddTriangle(corner + meshWidth + 1, corner + meshWidth, corner);
        }
    return mesh;
}

void TerrainChunk::componentComplete() {
    QQuick3DGeometry::componentComplete();
    if (!_isCombined)
        Log::warning("Terrain Chunk is uncombined! For performance reasons it needs to be combined beforehand in the "
                     "Terrain Editor.");
    MeshData mesh = MeshGenerator::GenerateTerrainMesh(_tilesPerChunk.width() + 1, _tilesPerChunk.height() + 1);
    for (QVector3D& corner : mesh.vertices)
        corner *= _tileScale;
    // The index runs on across the rows. With 3 vertices in a row, 0, 2, 4 and so on form a
    // chequered pattern; with 2, they fall in the same column.
    for (std::size_t i = 0; i < mesh.colors.size(); i += 2)
        mesh.colors[i] = _gridColor;
    mesh.ToMesh(*this);
}

}
