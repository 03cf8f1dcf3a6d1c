import QtQuick
import Fernhallow
import Fernhallow.Devtools

PopupFrame {
    popup: TallowbyVideoAdHandler { id: dialog; overOthers: true }
    icon: "advert"

    PopupText { objectName: "txt_Question"; text: dialog.question; strong: true }
    PopupText { objectName: "txt_NoteHint"; text: dialog.noteHint; font.pixelSize: Theme.smallText; strong: true }
    PopupText { objectName: "txt_Note"; text: dialog.note; font.pixelSize: Theme.smallText }
    buttons: [
        PopupButton { objectName: "btn_No"; icon: "close"; tint: Theme.idle; onClicked: dialog.close() },
        PopupButton { objectName: "btn_Yes"; text: dialog.yes; onClicked: dialog.ShowRewardedAd() }
    ]
}
