import QtQuick
import Fernhallow

/// A small sign with the state of saving. It disappears soon after a successful save, and stays after a failed one.
Item {
    id: indicator

    readonly property bool failed: !process.lastSaveSuccessful

    implicitWidth: failed ? 44 + words.implicitWidth + Theme.gap : 44
    implicitHeight: 44

    SaveProcessHandler {
        id: process

        onChanged: if (!saving) arrived.restart()
    }
    Localized { id: warning; key: "status.notSaved" }
    Timer {
        id: arrived

        interval: 1500
    }
    Rectangle {
        anchors.fill: parent
        radius: height / 2
        color: indicator.failed ? Theme.deepWarning : Theme.panel
        border { width: Theme.line; color: indicator.failed ? Theme.deepWarning : Theme.border }
        opacity: process.saving || indicator.failed || arrived.running ? 1 : 0

        Behavior on opacity { NumberAnimation { duration: Theme.calm } }

        BodyText {
            id: words

            x: 42
            anchors.verticalCenter: parent.verticalCenter
            visible: indicator.failed
            text: warning.text
            font.pixelSize: Theme.smallText
            color: Theme.panel
        }
        Icon {
            x: 9
            anchors.verticalCenter: parent.verticalCenter
            size: 26
            name: process.saving ? "refresh" : indicator.failed ? "warning" : "check"

            RotationAnimation on rotation {
                running: process.saving
                from: 0
                to: 360
                duration: 900
                loops: Animation.Infinite
                alwaysRunToEnd: true
            }
        }
    }
}
