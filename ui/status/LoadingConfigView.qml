import QtQuick
import Fernhallow

/// The text below the title that the game is loading. It is hidden in a quick start.
Item {
    id: look

    property bool shown: true
    /// The versions of the game and of its configuration.
    property alias versionText: versions.text

    anchors.fill: parent
    visible: shown

    SequentialAnimation on opacity {
        running: look.visible
        PropertyAction { value: 0 }
        PauseAnimation { duration: Theme.calm }
        NumberAnimation { to: 1; duration: Theme.calm }
    }

    Column {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.margin }

        TitleText {
            anchors.horizontalCenter: parent.horizontalCenter
            text: words.text

            Localized { id: words; key: "status.loading" }
        }
        BodyText {
            id: versions

            anchors.horizontalCenter: parent.horizontalCenter
            font.pixelSize: Theme.smallText
            color: Theme.softText
        }
    }
}
