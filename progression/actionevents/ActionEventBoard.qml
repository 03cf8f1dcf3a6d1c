import QtQuick
import Fernhallow

/// The countdown of a running event, which folds out to show the gains. Taps pass through it.
Panel {
    id: board

    required property ActionEventViewModel view
    property real unfolded: view.showsGains ? 1 : 0

    width: 340
    height: 72 + 44 * unfolded
    catchesTouches: false

    Behavior on unfolded { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic } }

    ProducerProduct { id: product; producerType: board.view.producerType }
    Localized { id: call; key: "actionEvent.tap" }
    SoundClipPlayer { clip: "level-up" }
    SoundClipPlayer { id: chime; clip: "unlock"; playWhenEnabled: false }
    Bounce { id: productHop; target: sign }
    Bounce { id: diamondHop; target: diamonds }
    Connections {
        target: board.view

        function onTapped() { productHop.restart() }
        function onDiamondDropped() { diamondHop.restart(); chime.play() }
    }

    Icon { id: sign; x: 14; y: 10; name: product.icon; size: 52 }
    TitleText { x: bar.x; y: 8; width: bar.width - time.width - 8; text: call.text; font.pixelSize: Theme.largeText }
    BodyText {
        id: time

        anchors.right: bar.right
        y: 8
        text: board.view.countdown
        font.pixelSize: Theme.largeText
        strong: true
    }
    FillBar { id: bar; x: 78; y: 44; width: parent.width - x - 22; height: 16; eases: false; value: board.view.shareLeft }
    Row {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 12 }
        opacity: board.unfolded
        spacing: 6

        Chip { width: 114; icon: "money"; text: "+" + board.view.money }
        Chip { width: 114; icon: "glory"; text: "+" + board.view.glory }
        Chip { id: diamonds; width: 76; icon: "diamond"; text: "+" + board.view.diamonds }
    }
}
