import QtQuick
import Fernhallow

/// The panel of the open boss town's run. Its remaining time is always visible at the edge of the screen; a tap slides
/// out the buttons.
Item {
    id: panel

    readonly property bool shown: notification.place === GameNotification.Shown
    readonly property real strip: 186
    /// The width that always stays beyond the edge of the screen.
    readonly property real beyond: 20
    readonly property int slide: 400

    width: buttons.x + buttons.width + 12 + beyond
    height: 62
    x: notification.place === GameNotification.Out ? 0 : shown ? beyond - width : -strip
    y: notification.position * (height + 12)

    Behavior on x { NumberAnimation { duration: panel.slide; easing.type: Easing.OutQuad } }
    Behavior on y { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutQuad } }

    GameNotification { id: notification; animationDuration: panel.slide / 1000; displayTime: 5 }
    BossTownViewModel { id: boss }

    Panel { anchors.fill: parent }
    Pressable {
        width: panel.strip
        height: parent.height
        toggles: true
        onClicked: panel.shown ? notification.hide() : notification.click()

        Icon { id: sign; x: 8; anchors.verticalCenter: parent.verticalCenter; name: boss.icon; size: 46 }
        Column {
            anchors { left: sign.right; leftMargin: 8; right: parent.right; rightMargin: 8; verticalCenter: parent.verticalCenter }
            spacing: 4

            BodyText {
                width: parent.width
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: Theme.smallText
                text: boss.time
                font.pixelSize: 20
                strong: true
            }
            FillBar { width: parent.width; height: 8; value: boss.timeLeft; tint: boss.timeLeft < 0.1 ? Theme.warning : Theme.yes }
        }
    }
    CountBadge {
        anchors { left: parent.left; top: parent.top; margins: -5 }
        count: panel.shown ? 0 : boss.rewardsToClaim
    }
    Row {
        id: buttons

        x: panel.strip + 4
        anchors.verticalCenter: parent.verticalCenter
        spacing: 10

        CircleButton { width: 48; height: 48; tint: Theme.chip; icon: "gift"; badge: boss.rewardsToClaim; onClicked: boss.openRewards() }
        CircleButton { width: 48; height: 48; tint: Theme.chip; icon: "hourglass"; onClicked: boss.openExtraTime() }
    }
}
