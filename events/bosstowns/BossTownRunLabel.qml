import QtQuick
import Fernhallow

/// The label of a boss town's run on the map: its remaining time, and the number of rewards to claim. It is hidden for
/// ordinary towns.
Row {
    id: label

    property alias locationID: boss.locationID
    readonly property bool running: boss.present

    spacing: 4

    // Only the children are hidden, for a component is inactive while its own object is hidden.
    BossTownViewModel { id: boss }

    Icon { visible: label.running; name: "hourglass"; size: 18 }
    BodyText { visible: label.running; text: boss.time; font.pixelSize: Theme.smallText; strong: true }
    CountBadge { anchors.verticalCenter: parent.verticalCenter; count: boss.rewardsToClaim; height: 22 }
}
