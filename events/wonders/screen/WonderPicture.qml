import QtQuick
import Fernhallow

/// The wonder as far as the selected season has built it, in a round frame.
Item {
    id: picture

    required property SelectedSeason season

    Localized { id: stage; key: "wonder.stage." + Math.max(0, Math.min(picture.season.grade, 10)) }

    WonderScene { anchors.fill: parent; grade: picture.season.grade; animated: picture.season.settled }
    // The view into the world has square corners, which this frame covers.
    Rectangle {
        anchors { fill: parent; margins: -border.width }
        radius: Theme.innerCorner + border.width
        color: "transparent"
        border { color: Theme.panel; width: 8 }
    }
    Chip { x: Theme.gap; y: Theme.gap; color: Theme.panel; text: stage.text }
}
