#pragma once

#include "world/roads/PathMesh.h"

#include <QSize>
#include <QStringList>

namespace Quillmere {

namespace MeshGenerator {

/// Makes a level grid around the origin, with these numbers of vertices across and down, one metre apart.
MeshData GenerateTerrainMesh(int meshWidth, int meshHeight);

}

/// The grid under a piece of terrain that is laid out in tiles. Tiles that were combined into one solid are cheaper to
/// draw.
class TerrainChunk : public QQuick3DGeometry {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool isCombined MEMBER _isCombined)
    Q_PROPERTY(QSize tilesPerChunk MEMBER _tilesPerChunk)
    Q_PROPERTY(QVector3D tileScale MEMBER _tileScale)
    /// The looks of the tiles, row by row, and the degrees by which each is turned.
    Q_PROPERTY(QStringList tileArchetypes MEMBER _tileArchetypes)
    Q_PROPERTY(QList<qreal> tileRotations MEMBER _tileRotations)
    Q_PROPERTY(QColor gridColor MEMBER _gridColor)
protected:
    void componentComplete() override;

private:
    bool _isCombined = false;
    QSize _tilesPerChunk{1, 1};
    QVector3D _tileScale{1, 1, 1};
    QStringList _tileArchetypes;
    QList<qreal> _tileRotations;
    QColor _gridColor = Qt::black;
};

}
