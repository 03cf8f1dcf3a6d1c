#pragma once

#include "world/shapes/SolidPart.h"

#include <QQuick3DGeometry>

namespace Quillmere {

/// All parts of a solid as one geometry, so that a whole building costs one draw call. A landscape falls into tiles,
/// of which the camera draws only those in sight.
class SolidGeometry : public QQuick3DGeometry {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::SolidPart* part READ part WRITE setPart)
    /// For instancing: the camera never takes it for out of sight.
    Q_PROPERTY(bool everywhere MEMBER _everywhere)
    /// What nobody sees yet is not built yet.
    Q_PROPERTY(bool needed READ isNeeded WRITE setNeeded)

public:
    SolidGeometry();
    SolidPart* part() const { return _part; }
    void setPart(SolidPart* part);
    bool isNeeded() const { return _needed; }
    void setNeeded(bool needed);
    /// Differs for each shape that any geometry has had.
    quint64 revision() const { return _revision; }
    bool hasShortIndices() const { return _hasShortIndices; }

protected:
    void componentComplete() override;

private:
    void rebuild();
    void rebuildSoon();
    void show(Mesh mesh);

    SolidPart* _part = nullptr;
    quint64 _revision = 0;
    bool _hasShortIndices = true;
    bool _everywhere = false;
    bool _needed = true;
    bool _complete = false, _outdated = true;
};

}
