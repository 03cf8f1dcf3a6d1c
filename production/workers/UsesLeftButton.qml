import QtQuick
import Fernhallow

/// Shows the remaining uses of today, and opens the list of VIP levels, which determine them.
Pressable {
    id: button

    /// A LimitedUsePopup.
    required property QtObject popup
    readonly property string text: uses.text

    anchors.horizontalCenter: parent.horizontalCenter
    width: chip.width
    height: chip.height
    onClicked: ladder.open()

    VIPInfoButton { id: ladder }
    Localized { id: uses; key: "popup.vipLevelUses"; parameters: [button.popup.vipLevel, button.popup.usesLeft] }

    Chip { id: chip; icon: "star"; text: button.text; border { color: Theme.border; width: Theme.line } }
}
