import QtQuick
import Fernhallow

/// A loading screen for `Loading`.
Rectangle {
    id: screen

    property bool shown: false
    property alias progress: bar.value
    property alias progressText: bar.text
    property alias icon: sign.name

    anchors.fill: parent
    radius: Theme.innerCorner
    color: Theme.ground
    opacity: shown ? 1 : 0

    Behavior on opacity { NumberAnimation { duration: Theme.calm } }

    Icon { id: sign; anchors { horizontalCenter: bar.horizontalCenter; bottom: bar.top; margins: Theme.gap } name: "sun"; size: 72 }
    FillBar { id: bar; anchors.centerIn: parent; width: parent.width * 0.7; height: 28 }
}
