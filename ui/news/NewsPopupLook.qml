import QtQuick
import Fernhallow

NewsFrame {
    popup: NewsPopup { id: news }
    title: heading.text
    hideText: hide.text

    Localized { id: heading; key: news.heading }
    Localized { id: story; key: news.body }
    Localized { id: hide; key: "news.hide" }

    // Pages of usual length have the same height, so that the buttons don't move.
    PopupText { height: Math.max(implicitHeight, 120); text: story.text }
}
