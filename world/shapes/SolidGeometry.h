#pragma once

#include "world/shapes/SolidPart.h"

#include <QQuick3DGeometry>

namespace Quillmere {

/// All parts of a solid as one geometry, so that a whole building costs one draw call. A landscape is divided into
/// tiles, of which only the visible ones are drawn.
class SolidGeometry : public QQuick3DGeometry {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::SolidPart* part READ part WRITE setPart)
    /// Whether the geometry is drawn wherever the camera looks, as instancing needs it.
    Q_PROPERTY(bool everywhere MEMBER _everywhere)
    /// Whether the vertices are packed for Matt, which takes half the memory. Other materials cannot read them.
    Q_PROPERTY(bool compact MEMBER _compact)
    /// Whether the geometry must be built now. It is delayed until the solid is visible.
    Q_PROPERTY(bool needed READ isNeeded WRITE setNeeded)

public:
    SolidGeometry();
    SolidPart* part() const { return _part; }
    void setPart(SolidPart* part);
    bool isNeeded() const { return _needed; }
    void setNeeded(bool needed);
    /// A number that is unique to this shape among all geometries.
    quint64 revision() const { return _revision; }
    bool hasShortIndices() const { return _hasShortIndices; }

protected:
    void componentComplete() override;

private:
    void rebuild();
    void rebuildSoon();
    void show(Mesh mesh);
    void setVertices(const std::vector<Mesh::Vertex>& vertices);

    SolidPart* _part = nullptr;
    quint64 _revision = 0;
    bool _hasShortIndices = true;
    bool _everywhere = false;
    bool _compact = false;
    bool _needed = true;
    bool _complete = false, _outdated = true;
};

}
