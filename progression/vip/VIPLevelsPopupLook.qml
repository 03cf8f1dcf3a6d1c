import QtQuick
import Fernhallow

/// The list of VIP levels, which first shows the player's own.
PopupFrame {
    id: frame

    popup: VIPLevelsPopup { overOthers: true }
    icon: "crown"
    title: heading.text
    widest: 720

    VIPPanel { id: vip }
    Localized { id: heading; key: "vip.title" }
    Localized { id: explanation; key: "vip.uses" }

    VIPProgressBar { width: parent.width }
    PopupText { text: explanation.text }
    ListView {
        id: ladder

        width: parent.width
        height: Math.min(480, frame.room - y)
        spacing: 10
        clip: true
        boundsBehavior: Flickable.StopAtBounds
        model: vip.ladder
        delegate: VIPRung { width: ListView.view.width; points: vip.points }
        currentIndex: vip.level
        highlightRangeMode: ListView.ApplyRange
        preferredHighlightBegin: 0
        preferredHighlightEnd: 160
        highlightMoveDuration: 0

        ScrollHint { list: ladder }
    }
}
