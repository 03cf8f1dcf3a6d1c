import QtQuick
import Fernhallow

/// What the map tells of the run in a boss town: its time, and how many rewards wait. Ordinary towns have none.
Row {
    id: label

    property alias locationID: boss.locationID
    readonly property bool running: boss.present

    spacing: 4

    // A component rests while its object is hidden, so only the parts hide.
    BossTownViewModel { id: boss }

    Icon { visible: label.running; name: "hourglass"; size: 18 }
    BodyText { visible: label.running; text: boss.time; font.pixelSize: Theme.smallText; strong: true }
    CountBadge { anchors.verticalCenter: parent.verticalCenter; count: boss.rewardsToClaim; height: 22 }
}
