import QtQuick
import Fernhallow

PopupFrame {
    popup: RatingPopup { id: rating }
    icon: "emoji-heart"
    title: heading.text

    Localized { id: heading; key: "rating.title" }
    Localized { id: message; key: "rating.text" }
    Localized { id: later; key: "rating.later" }
    Localized { id: send; key: "rating.send" }

    PopupText { text: message.text }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 8

        Repeater {
            model: rating.starCount

            Pressable {
                id: star

                required property int index
                readonly property string icon: index <= rating.starSelectedIndex ? "star-full" : "star-empty"

                width: 72
                height: 80
                give: 0.8
                onClicked: rating.selectStar(index)

                Icon { anchors.centerIn: parent; name: star.icon; size: 68 }
            }
        }
    }
    buttons: [
        PopupButton { text: later.text; tint: Theme.groove; onClicked: rating.close() },
        PopupButton { text: send.text; onClicked: rating.submit() }
    ]
}
