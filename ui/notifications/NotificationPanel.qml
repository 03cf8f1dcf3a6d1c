import QtQuick
import Fernhallow

/// The panel of a notification. Its icon is always visible at the edge of the screen; its text is shown only for a
/// moment.
Pressable {
    id: panel

    property alias icon: sign.name
    property alias text: words.text
    property alias held: notification.held
    /// Whether it has a red dot.
    property bool calls: true
    readonly property real strip: 75
    /// The width that always stays beyond the edge of the screen.
    readonly property real beyond: 20
    readonly property int slide: 400

    function show() { notification.show() }

    width: words.x + words.width + 20 + beyond
    height: 62
    x: notification.place === GameNotification.Out ? strip
        : notification.place === GameNotification.Hidden ? -strip : beyond - width
    y: notification.position * (height + 12)
    sound: ""
    enabled: notification.interactable
    onClicked: notification.click()

    Behavior on x { NumberAnimation { duration: panel.slide; easing.type: Easing.OutQuad } }
    Behavior on y { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutQuad } }

    GameNotification { id: notification; animationDuration: panel.slide / 1000; sound: "unlock" }
    Localized { id: message; key: notification.textKey }

    Panel { anchors.fill: parent; color: panel.hovered ? Theme.chip : Theme.panel; catchesTouches: false }
    Icon {
        id: sign

        anchors { left: parent.left; leftMargin: 12; verticalCenter: parent.verticalCenter }
        name: notification.icon
        size: 44

        SequentialAnimation on rotation {
            running: panel.calls
            loops: Animation.Infinite

            PauseAnimation { duration: 4000 }
            NumberAnimation { to: 12; duration: 90 }
            NumberAnimation { to: -10; duration: 120 }
            NumberAnimation { to: 0; duration: 300; easing.type: Easing.OutBack }
        }
    }
    CountBadge { anchors { left: parent.left; top: parent.top; margins: -5 } count: panel.calls ? -1 : 0 }
    BodyText {
        id: words

        x: 86
        height: parent.height
        text: message.text
        strong: true
    }
}
