import QtQuick
import Fernhallow

/// The shop. It lies above the popups from which it is opened, and below those that it opens.
Item {
    id: screen

    anchors.fill: parent

    View { id: view; type: ViewKind.ShopScreen; overPopups: true }
    ViewStack { id: stack; type: ViewStackType.ShopTabStack }
    PopupCover {}
    BackActionRegistrar { onBack: view.Back() }
    SoundClipPlayer { clip: "popup-open" }

    Rectangle {
        anchors.fill: parent
        color: Theme.veil

        PressArea { anchors.fill: parent; takesWheel: true; onTapped: view.Back() }
    }
    Loader {
        anchors.centerIn: parent
        width: Math.min(1190, screen.width - 28)
        height: Math.min(width < 1060 ? 1040 : 660, screen.height - 16)
        active: screen.visible
        sourceComponent: ShopStall {
            tab: stack.activeView === ViewKind.Undefined ? ViewKind.ShopDiamandsTab : stack.activeView
            onChosen: kind => stack.This(kind)
            onClosed: view.Back()
        }
    }
}
