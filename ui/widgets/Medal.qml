import QtQuick
import Fernhallow

/// A round token in one colour that carries a number, such as a level.
Rectangle {
    property alias text: number.text
    property color tint: Theme.yes

    implicitWidth: 54
    implicitHeight: 54
    radius: height / 2
    color: Qt.darker(tint, 1.25)

    Rectangle {
        anchors { fill: parent; margins: 3; bottomMargin: 5 }
        radius: height / 2
        color: Qt.lighter(parent.tint, 1.06)
    }
    TitleText {
        id: number

        anchors { fill: parent; margins: parent.height * 0.15 }
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
        font.pixelSize: parent.height * 0.52
        color: Theme.inkOn(parent.tint)
    }
}
