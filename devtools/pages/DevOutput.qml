import QtQuick
import Fernhallow

/// The output of a developer's page. It scrolls to the newest line.
Rectangle {
    id: output

    property alias text: lines.text
    property color tint: Theme.border

    radius: Theme.innerCorner
    color: Qt.tint(Theme.panel, Qt.alpha(tint, 0.16))
    border { color: tint; width: Theme.line }

    Flickable {
        id: paper

        anchors { fill: parent; margins: Theme.gap }
        contentHeight: lines.height
        boundsBehavior: Flickable.StopAtBounds
        clip: true
        onContentHeightChanged: contentY = Math.max(0, contentHeight - height)

        BodyText { id: lines; width: paper.width - Theme.gap; font.pixelSize: Theme.smallText; wrapMode: Text.Wrap }
        ScrollHint { list: paper; ground: output.color }
    }
}
