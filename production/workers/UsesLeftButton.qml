import QtQuick
import Fernhallow

/// Says how many uses the player's VIP level leaves today, and opens the ladder of levels.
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
