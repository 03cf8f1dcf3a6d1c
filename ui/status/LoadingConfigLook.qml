import QtQuick
import Fernhallow

/// The game is on its way.
StatusLook {
    id: look

    /// Of the game and of its configuration.
    property string versionText

    picture: "../../content/pictures/status-mill.svg"
    title: heading.text
    text: versionText

    Localized { id: heading; key: "status.loading" }

    Image {
        parent: look.scene
        x: 130
        y: 0
        width: 220
        height: 220
        source: "../../content/pictures/status-sails.svg"
        sourceSize: Qt.size(width * 1.4, height * 1.4)

        RotationAnimation on rotation { from: 0; to: 360; duration: 9000; loops: Animation.Infinite; running: look.visible }
    }
}
