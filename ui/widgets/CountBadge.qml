import QtQuick
import Fernhallow

/// The red mark that calls for attention: with a number, or as a plain dot when `count` is negative. 0 hides it.
Rectangle {
    id: badge

    property int count: 0

    readonly property bool plain: count < 0

    implicitHeight: plain ? 20 : 26
    implicitWidth: plain ? 20 : Math.max(height, number.implicitWidth + 14)
    radius: height / 2
    color: plain ? Theme.warning : Theme.deepWarning
    border { color: Theme.panel; width: Theme.line }
    scale: count ? 1 : 0
    visible: scale > 0

    Behavior on scale { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutBack } }

    BodyText {
        id: number

        anchors.centerIn: parent
        visible: !badge.plain
        text: badge.count > 99 ? "99+" : badge.count
        font.pixelSize: Theme.smallText
        strong: true
        color: Theme.lightText
    }
}
