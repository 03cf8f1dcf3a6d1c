import QtQuick
import Fernhallow

/// Violet cushions over an area around its middle.
Group {
    id: heather

    property real width: 20
    property real depth: 10
    property int count: 30
    property int seed: 1

    Scattered {
        area: Qt.vector2d(heather.width, heather.depth); count: heather.count; seed: heather.seed
        Ball { at: "0,-0.2,0"; size: "1.9,0.9,1.5"; sides: 7; color: Theme.flowers[3] }
        Ball { at: "1,-0.2,0.5"; size: "1.3,0.7,1.1"; sides: 7; color: Qt.darker(Theme.flowers[3], 1.12) }
        Ball { at: "-0.8,-0.2,0.6"; size: "1.2,0.6,1"; sides: 6; color: Theme.leaves[1] }
    }
}
