import QtQuick
import Fernhallow

/// One of the player's cards on the screen that lists them.
Pressable {
    id: row

    readonly property bool over: status.completed || status.expired
    readonly property string text: name.text

    width: parent ? parent.width : 0
    height: Math.max(112, words.height + 24)
    give: 0.98
    strength: over ? 0.6 : 1
    onClicked: if (!over) element.open()

    DailyBonusMenuCardElement { id: element }
    DailyBonusCardStatus { id: status }
    Localized { id: name; key: status.monthly ? "dailyBonus.monthlyCard" : "dailyBonus.boughtCard" }
    Localized {
        id: news

        key: status.expired ? "dailyBonus.expired" : status.completed ? "dailyBonus.completed"
            : status.claimable ? "dailyBonus.claimable" : "dailyBonus.tomorrow"
    }

    Rectangle {
        anchors.fill: parent
        radius: Theme.innerCorner
        color: status.claimable ? Theme.chip : Theme.inset
        border { color: Theme.money; width: status.claimable ? Theme.line : 0 }
    }
    WrappedPresent {
        id: sign

        x: 12
        width: 84
        height: parent.height - 16
        anchors.verticalCenter: parent.verticalCenter
        paper: status.monthly ? Theme.warning : Theme.workers
        pulls: row.over ? 2 : 0
        opacity: row.strength

        Timer { interval: 2600; repeat: true; triggeredOnStart: true; running: status.claimable; onTriggered: sign.shake() }
    }
    Column {
        id: words

        anchors { left: sign.right; leftMargin: 12; right: aside.left; rightMargin: 10; verticalCenter: parent.verticalCenter }
        spacing: 6

        TitleText { width: parent.width; text: name.text; font.pixelSize: 24 }
        BodyText {
            width: parent.width
            text: news.text
            wrapMode: Text.Wrap
            font.pixelSize: Theme.smallText
            color: Theme.softText
        }
        FillBar { width: parent.width; height: 14; value: status.claimed / Math.max(1, status.days); tint: Theme.yes }
    }
    Column {
        id: aside

        anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter }
        spacing: 8

        Chip { anchors.right: parent.right; icon: "gift"; text: status.claimed + " / " + status.days }
        Chip { anchors.right: parent.right; visible: !row.over; icon: "hourglass"; text: status.timeLeft }
        CircleButton {
            anchors.right: parent.right
            visible: row.over && !status.monthly
            width: 48
            height: 48
            icon: "bin"
            onClicked: element.remove()
        }
    }
}
