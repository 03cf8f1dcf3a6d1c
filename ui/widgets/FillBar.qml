import QtQuick
import Fernhallow

/// A progress bar from 0 to 1. Changes of the value are animated, unless the value itself is.
Rectangle {
    id: bar

    property real value: 0
    property bool eases: true
    property color tint: Theme.money
    property alias text: words.text

    readonly property real share: Math.max(0, Math.min(1, value || 0))

    implicitWidth: 300
    implicitHeight: 20
    radius: height / 2
    color: Theme.groove

    Rectangle {
        height: parent.height
        width: bar.share > 0 ? Math.max(height, parent.width * bar.share) : 0
        radius: height / 2
        color: bar.tint

        Behavior on width {
            enabled: bar.eases
            NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic }
        }

        Rectangle {
            visible: width > height
            x: parent.radius
            y: parent.height * 0.2
            width: Math.max(0, parent.width - 2 * x)
            height: parent.height * 0.24
            radius: height / 2
            color: "#66ffffff"
        }
    }
    BodyText {
        id: words

        anchors.centerIn: parent
        font.pixelSize: Math.max(Theme.smallText, bar.height * 0.76)
        strong: true
        color: Theme.ink
    }
}
