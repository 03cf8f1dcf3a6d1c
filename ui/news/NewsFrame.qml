import QtQuick
import QtQuick.Layouts
import Fernhallow

/// The sheet of a PagedNews: below the page stand the switch that hides the news and the buttons that turn pages.
PopupFrame {
    id: frame

    property alias hideText: hide.text

    icon: "news"
    tint: Theme.workers
    widest: 560

    buttons: GridLayout {
        Layout.fillWidth: true
        columns: frame.low ? 2 : 1
        rowSpacing: Theme.gap
        columnSpacing: Theme.margin

        Row {
            Layout.alignment: Qt.AlignHCenter

            CircleButton { icon: "arrow-left"; enabled: frame.popup.hasPrevious; onClicked: frame.popup.previous() }
            BodyText { width: 84; height: 56; horizontalAlignment: Text.AlignHCenter; strong: true; text: frame.popup.pagesText }
            CircleButton { icon: "arrow-right"; enabled: frame.popup.hasNext; onClicked: frame.popup.next() }
        }
        ToggleSwitch {
            id: hide

            Layout.fillWidth: true
            icon: "bell"
            on: !frame.popup.showAgain
            onClicked: frame.popup.showAgain = on
        }
    }
}
