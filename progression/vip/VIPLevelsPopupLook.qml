import QtQuick
import Fernhallow

/// The list of VIP levels, which first shows the player's own.
PopupFrame {
    id: frame

    popup: VIPLevelsPopup { overOthers: true }
    icon: "star"
    title: heading.text
    widest: 720

    VIPPanel { id: vip }
    Localized { id: heading; key: "vip.title" }
    Localized { id: explanation; key: "vip.uses" }

    VIPProgressBar { width: parent.width }
    PopupText { text: explanation.text }
    Flickable {
        id: ladder

        width: parent.width
        height: Math.min(480, frame.room - y)
        contentHeight: rungs.height
        // The player's own level is at the top, just below the fade.
        contentY: Math.max(0, Math.min((levels.count ? levels.itemAt(vip.level)?.y ?? 0 : 0) - 30, contentHeight - height))
        clip: true
        boundsBehavior: Flickable.StopAtBounds

        Column {
            id: rungs

            width: parent.width
            spacing: 10

            Repeater { id: levels; model: vip.ladder; VIPRung { width: rungs.width; points: vip.points } }
        }
        ScrollHint { list: ladder }
    }
}
