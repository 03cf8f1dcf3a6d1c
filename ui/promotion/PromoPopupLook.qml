import QtQuick
import Fernhallow

PopupFrame {
    id: frame

    popup: PromoPopup { id: promo }
    title: heading.text

    Localized { id: heading; key: "promotion.title" }
    Localized { id: closeWord; key: "promotion.close" }
    Localized { id: openWord; key: "promotion.open" }

    Rectangle {
        width: parent.width
        height: Math.min(320, frame.room)
        radius: Theme.innerCorner
        color: promo.color

        Image {
            anchors { fill: parent; margins: Theme.gap }
            source: promo.image
            sourceSize.height: 600
            fillMode: Image.PreserveAspectFit
            mipmap: true
        }
    }
    buttons: [
        PopupButton { text: closeWord.text; tint: Theme.groove; onClicked: promo.close() },
        PopupButton { text: openWord.text; onClicked: promo.open() }
    ]
}
