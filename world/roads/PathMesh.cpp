#include "world/roads/PathMesh.h"

#include <QQuaternion>

namespace Quillmere {

int MeshData::AddVertex(const QVector3D& position, const QColor& color, const QVector2D& uv) {
    vertices.push_back(position);
    colors.push_back(color);
    uvs.push_back(uv);
    return int(vertices.size()) - 1;
}

void MeshData::AddTriangle(int t1, int t2, int t3) {
    for (const int index : {t1, t2, t3})
        triangles.push_back(quint32(index));
}

void MeshData::ToMesh(QQuick3DGeometry& mesh) const {
    struct Corner {
        QVector3D position, normal;
        QVector2D uv;
        float color[4];
    };
    std::vector<Corner> corners;
    QVector3D low, high;
    for (std::size_t i = 0; i < vertices.size(); ++i) {
        const QColor& color = colors[i];
        corners.push_back({vertices[i], {}, uvs[i], {color.redF(), color.greenF(), color.blueF(), color.alphaF()}});
        for (int axis = 0; axis < 3; ++axis) {
            low[axis] = i ? std::min(low[axis], vertices[i][axis]) : vertices[i][axis];
            high[axis] = i ? std::max(high[axis], vertices[i][axis]) : vertices[i][axis];
        }
    }
    for (std::size_t i = 0; i + 2 < triangles.size(); i += 3) {
        Corner &a = corners[triangles[i]], &b = corners[triangles[i + 1]], &c = corners[triangles[i + 2]];
        const QVector3D normal = QVector3D::crossProduct(b.position - a.position, c.position - a.position);
        for (Corner* corner : {&a, &b, &c})
            corner->normal += normal;
    }
    for (Corner& corner : corners)
        corner.normal.normalize();

    using Attribute = QQuick3DGeometry::Attribute;
    mesh.clear();
    mesh.setVertexData({reinterpret_cast<const char*>(corners.data()), qsizetype(corners.size() * sizeof(Corner))});
    mesh.setIndexData({reinterpret_cast<const char*>(triangles.data()), qsizetype(triangles.size() * sizeof(quint32))});
    mesh.setStride(sizeof(Corner));
    mesh.setPrimitiveType(QQuick3DGeometry::PrimitiveType::Triangles);
    mesh.addAttribute(Attribute::PositionSemantic, offsetof(Corner, position), Attribute::F32Type);
    mesh.addAttribute(Attribute::NormalSemantic, offsetof(Corner, normal), Attribute::F32Type);
    mesh.addAttribute(Attribute::TexCoordSemantic, offsetof(Corner, uv), Attribute::F32Type);
    mesh.addAttribute(Attribute::ColorSemantic, offsetof(Corner, color), Attribute::F32Type);
    mesh.addAttribute(Attribute::IndexSemantic, 0, Attribute::U32Type);
    mesh.setBounds(low, high);
    mesh.update();
}

float PathMesh::curveAt(float segment) const {
    std::vector<Curve::Key> keys;
    for (int i = 0; i + 1 < _curve.size(); i += 2)
        keys.push_back({float(_curve[i]), float(_curve[i + 1])});
    return keys.empty() ? 0 : Curve(std::move(keys))(segment / float(_segments));
}

QVector3D PathMesh::GetPosition(float segment) const { return _from + (_to - _from) * segment / float(_segments); }

QVector3D PathMesh::GetHeight(float segment) const { return {0, curveAt(segment) * _height, 0}; }

QColor PathMesh::GetColor(float segment) const {
    return QColor(_color.red(), _color.green(), _color.blue(), std::clamp(int(curveAt(segment) * 255), 0, 255));
}

/// The direction of the ribbon's width: across the line from the origin to the ribbon's start, or across the ribbon
/// itself when it starts at the origin.
QVector3D PathMesh::towardsEdge() const {
    const QVector3D axis = _from.isNull() ? _to : _from;
    return QQuaternion::fromAxisAndAngle(axis, 90).rotatedVector({0, 1, 0}) * _width;
}

void PathMesh::componentComplete() {
    QQuick3DGeometry::componentComplete();
    if (_segments <= 0) return;
    MeshData mesh;
    const QVector3D edge = towardsEdge();
    for (int i = 0; i <= _segments; ++i) {
        const QVector3D middle = GetPosition(float(i)) + GetHeight(float(i));
        const QColor color = GetColor(float(i));
        const int left = mesh.AddVertex(middle - edge, color, {});
        const int right = mesh.AddVertex(middle + edge, color, {});
        if (!i) continue;
        mesh.AddTriangle(left - 2, left, right);
        mesh.AddTriangle(left - 2, right, right - 2);
    }
    mesh.ToMesh(*this);
}

}
