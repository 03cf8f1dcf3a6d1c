import QtQuick
import Fernhallow

PopupFrame {
    popup: WorkerManagerAlreadyInUsePopup { id: bonus }
    casual: true
    icon: "dispatcher"
    tint: Theme.workers
    title: heading.text

    Localized { id: heading; key: "popup.workerManagerInUse.title" }
    Localized { id: words; key: "popup.workerManagerInUse.text" }

    PopupText { text: words.text }
    TitleText {
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        text: bonus.timeLeft
    }
}
