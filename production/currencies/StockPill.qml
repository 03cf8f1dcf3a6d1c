import QtQuick
import Fernhallow

/// The stock of one currency. Flights of earned amounts end at its icon.
Pill {
    id: pill

    property alias stock: display.stock
    property alias position: setter.key

    implicitWidth: 146
    text: display.amount

    CurrencyDisplay { id: display; onBlink: hop.restart() }
    Bounce { id: hop; target: target }
    Item {
        id: target

        width: pill.height + 8
        height: width
        x: -6
        anchors.verticalCenter: parent.verticalCenter

        ScreenPositionSetter { id: setter; temporary: true }
    }
}
