import QtQuick
import Fernhallow

/// A bed of soil with rows of one crop, which grows with `ripeness` from 0 to 1.
Group {
    id: field

    property real width: 14
    property real depth: 9
    property int rows: 6
    property int crop: 0
    property color growth: Theme.crops[crop]
    property real ripeness: 1

    // The bed is wider above, which hides its sides: they would be thinner than a pixel and flicker.
    Box { size: Qt.vector3d(field.width - 0.7, 0.35, field.depth - 0.7); taper: 1.07; color: Theme.soil }
    Repeated {
        at: Qt.vector3d(0, 0.3, -field.depth / 2 + field.depth / field.rows / 2)
        count: field.rows
        step: Qt.vector3d(0, 0, field.depth / field.rows)
        Box {
            size: Qt.vector3d(field.width - 1, 0.25 + field.ripeness * 0.9, field.depth / field.rows * 0.62)
            taper: 0.93
            color: field.growth
        }
    }
}
