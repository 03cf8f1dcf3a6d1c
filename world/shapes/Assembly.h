#pragma once

#include "world/shapes/SolidPart.h"

#include <QVariantMap>

namespace Quillmere {

/// Solids that a layout names. Each of the `things` has the name of its look, `solid`, what it sets there, and the
/// `places` where it stands: x, z, and if wanted the turn and the scale. Without places it stands once, in the middle.
///
///     {"solid": "Tree", "tone": 2, "places": [[4, 10], [9, 12, 45, 1.2]]}
class Assembly : public SolidPart {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QVariantList things MEMBER _things NOTIFY changed)

protected:
    void build(Mesh& mesh, const QMatrix4x4& place) const override;

private:
    Mesh shapeOf(QVariantMap thing) const;

    QVariantList _things;
};

}
