import QtQuick
import Fernhallow

/// What comes out of the mountain, slowly, along `points`.
Group {
    id: lava

    property list<real> points
    property real width: 4

    Ribbon { at: "0,0.1,0"; points: lava.points; width: lava.width + 2; color: Theme.darkWood }
    Ribbon { at: "0,0.13,0"; points: lava.points; width: lava.width; color: Theme.roofs[0] }
    Ribbon { at: "0,0.16,0"; points: lava.points; width: lava.width * 0.45; color: Theme.money }
}
