import QtQuick
import Fernhallow

PopupFrame {
    id: frame

    popup: TrialAdvert { id: advert; overOthers: true }
    title: heading.text
    widest: 620

    Localized { id: heading; key: "advert.trial.title" }
    Localized { id: words; key: "advert.trial.text" }

    ShopPicture { name: "advert"; width: parent.width; height: Math.min(width * 9 / 16, frame.room - 110) }
    PopupText { text: words.text; color: Theme.softText }
    FillBar {
        width: parent.width
        height: 28
        eases: false
        tint: Theme.yes
        value: 1 - advert.secondsLeft / advert.length
        text: Math.ceil(advert.secondsLeft)
    }
}
