import QtQuick
import Fernhallow

/// The current grade of a season, and the material towards the next one.
Item {
    id: progress

    required property SelectedSeason season

    implicitHeight: 54

    Localized { id: share; key: "wonder.progress"; parameters: [progress.season.donated, progress.season.needed] }
    Connections { target: progress.season; function onGradeReached() { hop.restart() } }

    FillBar {
        anchors { left: medal.right; right: material.left; margins: 8; verticalCenter: parent.verticalCenter }
        height: 28
        tint: Theme.yes
        eases: progress.season.settled
        value: progress.season.progress
        text: progress.season.complete ? progress.season.donated : share.text
    }
    Medal { id: medal; text: progress.season.grade; tint: Theme.money; Bounce { id: hop; target: medal } }
    Icon { id: material; anchors { right: parent.right; verticalCenter: parent.verticalCenter } name: "material"; size: 40 }
}
