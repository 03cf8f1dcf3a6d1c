import QtQuick
import Fernhallow

/// The maker's news page: the picture stands above the text, and beside it on a wide screen.
NewsFrame {
    id: frame

    readonly property bool wide: width > height

    popup: News { id: news; overOthers: true }
    title: news.heading
    hideText: hide.text
    widest: wide ? 720 : 560

    Localized { id: hide; key: "news.hideToday" }

    // A hidden image loads the picture first, so that the previous one stays when loading fails.
    Image { visible: false; source: news.picture; sourceSize: picture.sourceSize; onStatusChanged: if (status === Image.Ready) picture.source = source }
    Grid {
        width: parent.width
        columns: frame.wide ? 2 : 1
        spacing: Theme.gap
        verticalItemAlignment: Grid.AlignVCenter

        Image { id: picture; width: frame.wide ? 180 : parent.width; height: 160; sourceSize.height: 320; fillMode: Image.PreserveAspectFit }
        Column {
            width: frame.wide ? parent.width - picture.width - Theme.gap : parent.width
            spacing: Theme.gap

            PopupText { text: news.body }
            ActionButton { width: parent.width; visible: text; text: news.linkText; onClicked: news.openLink() }
        }
    }
}
