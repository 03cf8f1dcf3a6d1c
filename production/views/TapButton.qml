import QtQuick
import Fernhallow

/// The big button that lets the player lend a hand. Its gears show how much that helps.
Pressable {
    id: button

    implicitWidth: 116
    implicitHeight: 116
    give: 0.9
    sound: "tap"
    enabled: block.interactable
    onClicked: gears.press()

    TapButtonViewModel { id: gears; onTap: hop.restart() }
    TownBlockableButton { id: block; blockableID: TownBlockableID.TapButton }
    Bounce { id: hop; target: large }

    Rectangle {
        anchors { fill: parent; topMargin: 7; bottomMargin: -7 }
        radius: height / 2
        color: Qt.darker(Theme.money, 1.3)
    }
    Rectangle {
        anchors.fill: parent
        radius: height / 2
        color: Theme.money
        border { color: Theme.panel; width: 5 }
    }
    Icon {
        id: large

        anchors { centerIn: parent; horizontalCenterOffset: -8; verticalCenterOffset: 6 }
        name: "cog"
        size: 66
    }
    Icon {
        id: small

        x: parent.width * 0.58
        y: parent.height * (0.3 - 0.1 * gears.smallGearsPosition)
        scale: 0.8 + 0.3 * gears.smallGearsPosition
        name: "cog"
        size: 38
    }
    FrameAnimation {
        running: gears.rotationSpeed > 0
        onTriggered: {
            large.rotation += 180 * gears.rotationSpeed * frameTime
            small.rotation -= 310 * gears.rotationSpeed * frameTime
        }
    }
}
