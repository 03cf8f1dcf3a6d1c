import QtQuick
import Fernhallow

/// Clouds that cover the view while a boss town is reset after its run. Then it shows the boss, who has woken up, with
/// an explanation, for a run usually ends while the player is away.
Item {
    id: curtain

    /// The id of the town; empty for the open one.
    property string locationID
    property bool closed: false
    /// The effects of the reset. They are stored here because they cannot be computed afterwards.
    property int neighboursLoss: 0
    property bool opensRegion: false
    property real cover: closed ? 1 : 0

    component Consequence: BodyText {
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }

    function leave() {
        closed = false
        reseter.leave()
    }

    anchors.fill: parent

    Behavior on cover { NumberAnimation { duration: 800; easing.type: Easing.OutQuad } }

    // This component must stand before the BossTownReseter, which may start at once.
    BossTownViewModel { id: boss; locationID: curtain.locationID }
    BossTownReseter {
        id: reseter

        locationID: curtain.locationID
        onResetting: {
            curtain.neighboursLoss = boss.neighboursLoss
            curtain.opensRegion = boss.regionWaits
            curtain.closed = true
        }
        onSpared: curtain.closed = false
    }
    BackActionRegistrar { active: curtain.closed; onBack: curtain.leave() }
    Localized { id: again; key: "bossTown.again" }
    Localized { id: message; key: boss.resetKey }
    Localized { id: region; key: "bossTown.regionOpens" }
    Localized { id: neighbours; key: "bossTown.neighboursLose"; parameters: [curtain.neighboursLoss] }

    Item {
        anchors.fill: parent
        visible: curtain.cover > 0

        PressArea { anchors.fill: parent; takesWheel: true }
        Repeater {
            model: parent.visible ? 24 : 0
            Rectangle {
                required property int index
                readonly property real girth: Math.max(curtain.width, curtain.height) * 0.36

                width: girth
                height: girth
                radius: girth / 2
                x: curtain.width * (index % 6) / 5 - girth / 2
                y: curtain.height * Math.floor(index / 6) / 3 - girth / 2 + (index % 2) * girth * 0.2
                scale: Math.max(0, Math.min(1, curtain.cover * 1.6 - (index * 7 % 24) / 40))
                color: Qt.darker(Theme.panel, 1 + index % 3 * 0.025)
            }
        }
        Loader {
            anchors.fill: parent
            active: parent.visible
            // The scene appears when the clouds have closed, and disappears before they open
            opacity: Math.max(0, curtain.cover * 4 - 3)
            sourceComponent: BossTownMorning { volcanic: boss.icon === "goal-volcano" }
        }
        Panel {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 24 }
            width: Math.min(parent.width - 48, 560)
            height: words.height + 2 * Theme.margin
            scale: curtain.cover
            opacity: curtain.cover

            Column {
                id: words

                anchors.centerIn: parent
                width: parent.width - 2 * Theme.margin
                spacing: 16

                BodyText {
                    width: parent.width
                    horizontalAlignment: Text.AlignHCenter
                    wrapMode: Text.Wrap
                    text: message.text
                    font.pixelSize: Theme.largeText
                    strong: true
                }
                Consequence { visible: curtain.opensRegion; text: region.text }
                Consequence { visible: curtain.neighboursLoss > 0; text: neighbours.text }
                ActionButton {
                    anchors.horizontalCenter: parent.horizontalCenter
                    width: 260
                    text: again.text
                    onClicked: curtain.leave()
                }
            }
        }
    }
}
