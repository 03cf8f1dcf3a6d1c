import QtQuick
import Fernhallow

/// The frame in which a tab shows the wonder. The scene belongs to the screen, for all tabs share it.
Item {
    id: picture

    required property SelectedSeason season
    readonly property alias place: place

    Localized { id: stage; key: "wonder.stage." + Math.max(0, Math.min(picture.season.grade, 10)) }

    Item { id: place; anchors.fill: parent }
    // The view into the world has square corners, which this frame covers.
    Rectangle {
        anchors { fill: parent; margins: -border.width }
        radius: Theme.innerCorner + border.width
        color: "transparent"
        border { color: Theme.panel; width: 8 }
    }
    // Below the island, for the crane and the towers reach up to the upper edge.
    Chip { anchors { left: parent.left; bottom: parent.bottom; margins: Theme.gap } color: Theme.panel; text: stage.text }
}
