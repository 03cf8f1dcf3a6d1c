import QtQuick
import Fernhallow

/// One of several tabs of a panel. The look sets which one is selected and therefore highlighted.
Pressable {
    id: tab

    property alias text: words.text
    property alias icon: sign.name
    property alias badge: badge.count
    property bool chosen: false

    implicitWidth: Math.max(96, content.implicitWidth + 36)
    implicitHeight: Theme.touch
    give: 0.96

    Rectangle {
        anchors.fill: parent
        radius: height / 2
        color: tab.chosen ? Theme.money : tab.hovered ? Theme.chip : Theme.inset

        Behavior on color { ColorAnimation { duration: Theme.quick } }
    }
    Row {
        id: content

        anchors.centerIn: parent
        spacing: 8

        Icon { id: sign; visible: name; size: 28; opacity: tab.strength }
        BodyText {
            id: words

            height: 28
            visible: text
            strong: true
            color: tab.chosen ? Theme.ink : Theme.softText
        }
    }
    CountBadge {
        id: badge

        anchors { right: parent.right; top: parent.top; margins: -6 }
    }
}
