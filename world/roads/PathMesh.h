#pragma once

#include "engine/frame/Curve.h"

#include <QColor>
#include <QQuick3DGeometry>
#include <QVector2D>

namespace Quillmere {

/// Triangles with a colour for each corner, which may be transparent.
class MeshData {
public:
    std::vector<QVector3D> vertices;
    std::vector<quint32> triangles; ///< three indices for each
    std::vector<QVector2D> uvs;
    std::vector<QColor> colors;

    /// Adds a corner and returns its index.
    int AddVertex(const QVector3D& position, const QColor& color, const QVector2D& uv);
    void AddTriangle(int t1, int t2, int t3);
    void ToMesh(QQuick3DGeometry& mesh) const;
};

/// A ribbon between two places, straight as seen from above. A curve over its length gives its height and its opacity.
class PathMesh : public QQuick3DGeometry {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QVector3D from MEMBER _from)
    Q_PROPERTY(QVector3D to MEMBER _to)
    Q_PROPERTY(float height MEMBER _height)
    /// Half the width of the ribbon.
    Q_PROPERTY(float width MEMBER _width)
    Q_PROPERTY(int segments MEMBER _segments)
    Q_PROPERTY(QColor color MEMBER _color)
    /// The curve's points as share of the length, value, share, value, ..., all from 0 to 1.
    Q_PROPERTY(QList<qreal> curve MEMBER _curve)
public:
    int segments() const { return _segments; }

    /// All of these take a position from 0 to the number of segments.
    QVector3D GetPosition(float segment) const;
    QVector3D GetHeight(float segment) const;
    QColor GetColor(float segment) const;

protected:
    void componentComplete() override;

private:
    float curveAt(float segment) const;
    QVector3D towardsEdge() const;

    QVector3D _from, _to;
    float _height = 1;
    float _width = 1;
    int _segments = 10;
    QColor _color = Qt::white;
    QList<qreal> _curve{0, 0, 0.5, 1, 1, 0};
};

}
