#pragma once

#include "world/shapes/SolidPart.h"

#include <QQuick3DGeometry>

namespace Quillmere {

/// All parts of a solid as one geometry, so that a whole building costs one draw call.
class SolidGeometry : public QQuick3DGeometry {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::SolidPart* part READ part WRITE setPart)
    /// Takes only what stands in this area around the middle, and hands what lies beyond it to another one.
    Q_PROPERTY(QSizeF area MEMBER _area)
    Q_PROPERTY(Quillmere::SolidGeometry* beyond MEMBER _beyond)
    /// What nobody sees yet is not built yet.
    Q_PROPERTY(bool needed READ isNeeded WRITE setNeeded)

public:
    SolidGeometry();
    SolidPart* part() const { return _part; }
    void setPart(SolidPart* part);
    bool isNeeded() const { return _needed; }
    void setNeeded(bool needed);

protected:
    void componentComplete() override;

private:
    void rebuild();
    void rebuildSoon();
    void show(const Mesh& mesh);

    SolidPart* _part = nullptr;
    QSizeF _area;
    SolidGeometry* _beyond = nullptr;
    bool _needed = true;
    bool _complete = false, _outdated = true;
};

}
