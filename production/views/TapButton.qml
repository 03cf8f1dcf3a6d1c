import QtQuick
import Fernhallow

/// The big button with which the player taps the selected producer. The gears behind the hand show the tap factor.
Pressable {
    id: button

    implicitWidth: 116
    implicitHeight: 116
    give: 0.9
    sound: "tap"
    prompt: true
    enabled: block.interactable
    onClicked: gears.press()

    TapButtonViewModel { id: gears; onTap: hop.restart() }
    TownBlockableButton { id: block; blockableID: TownBlockableID.TapButton }
    Bounce { id: hop; target: hand }
    DisplayArrowTextAfterProducerTaps { id: cheer; producerType: ProducerType.FarmTutorial; tapCount: 3; hideTapCount: 15 }
    Localized { id: keepOn; key: "producer.keepTapping" }

    // A thumb that only just misses the button must not select the ground, which would close the panel.
    PressArea { anchors { fill: parent; margins: -28 } z: -1 }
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

        anchors.centerIn: parent
        name: "cog"
        size: 104
        opacity: 0.25
    }
    Icon {
        id: small

        x: parent.width * 0.56
        y: parent.height * (0.2 - 0.1 * gears.smallGearsPosition)
        scale: 0.8 + 0.3 * gears.smallGearsPosition
        name: "cog"
        size: 26
        opacity: gears.smallGearsPosition
    }
    Icon {
        id: hand

        anchors.centerIn: parent
        width: 54
        height: 72
        sourceSize: Qt.size(108, 144)
        rotation: -14
        opacity: button.strength
        name: "hand"
    }
    Chip {
        anchors { right: parent.right; bottom: parent.top; bottomMargin: 14 }
        scale: cheer.shown ? 1 : 0
        visible: scale > 0
        color: Theme.panel
        icon: "arrow-down"
        text: keepOn.text

        Behavior on scale { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutBack } }
    }
    FrameAnimation {
        running: gears.rotationSpeed > 0
        onTriggered: {
            large.rotation += 180 * gears.rotationSpeed * frameTime
            small.rotation -= 310 * gears.rotationSpeed * frameTime
        }
    }
}
