import QtQuick
import Fernhallow

/// The striped roof of a market stall.
Item {
    id: awning

    readonly property int stripes: 2 * Math.round(width / 110) + 1
    readonly property real stripe: width / stripes

    implicitHeight: 54

    Repeater {
        model: awning.stripes

        Item {
            id: cloth

            required property int index
            readonly property color colour: index % 2 ? Theme.cloth : Theme.roofs[0]

            x: index * awning.stripe
            width: awning.stripe + 0.5
            height: awning.height

            Rectangle { y: 15; width: parent.width; height: parent.height - 10; radius: 22; color: Theme.shadow }
            Rectangle { y: 6; width: parent.width; height: parent.height - y; radius: 22; color: Qt.darker(cloth.colour, 1.07) }
            Rectangle { y: 6; width: parent.width; height: 22; color: cloth.colour }
        }
    }
    Rectangle { x: -6; width: parent.width + 12; height: 12; radius: 6; color: Theme.beam }
}
