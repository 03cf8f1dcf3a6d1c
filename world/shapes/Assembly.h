#pragma once

#include "world/shapes/SolidPart.h"

#include <QVariantMap>

namespace Quillmere {

/// Solids of a layout. Each of the `things` has the name of its look, `solid`, values for the look's properties, and
/// its `places`: x, z, and optionally the turn and the scale. Without places it stands once, in the middle.
///
///     {"solid": "Tree", "tone": 2, "places": [[4, 10], [9, 12, 45, 1.2]]}
class Assembly : public SolidPart {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QVariantList things MEMBER _things NOTIFY changed)
    /// The paths and waters of the layout, for solids that make room for them.
    Q_PROPERTY(QVariantList ground MEMBER _ground NOTIFY changed)

protected:
    void build(Mesh& mesh, const QMatrix4x4& place) const override;

private:
    std::unique_ptr<SolidPart> partOf(QVariantMap thing) const;

    QVariantList _things, _ground;
};

}
