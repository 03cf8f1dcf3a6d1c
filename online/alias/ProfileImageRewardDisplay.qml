import QtQuick
import Fernhallow

/// The portrait that a reward unlocks. Two portraits take turns.
Item {
    id: display

    /// The reward's `profileImageRewards`.
    property var ids: []
    property real size: 64
    readonly property bool alternates: ids.length > 1

    width: size
    height: size
    visible: Boolean(ids[0])

    PlayerPortrait { size: display.size; imageKey: display.ids[0] ?? "" }
    PlayerPortrait {
        size: display.size
        visible: display.alternates
        imageKey: display.ids[1] ?? ""
        opacity: 0

        SequentialAnimation on opacity {
            running: display.alternates && display.visible
            loops: Animation.Infinite

            PauseAnimation { duration: 1500 }
            NumberAnimation { to: 1; duration: Theme.calm }
            PauseAnimation { duration: 1500 }
            NumberAnimation { to: 0; duration: Theme.calm }
        }
    }
}
