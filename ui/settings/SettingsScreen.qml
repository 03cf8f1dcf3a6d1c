import QtQuick
import QtQuick.Window
import Fernhallow

/// What the player can set.
Item {
    id: screen

    anchors.fill: parent

    View { id: view; type: ViewKind.SettingsScreen }
    BackActionRegistrar { onBack: view.Back() }
    SettingsControl { id: settings }
    Localized { id: title; key: "settings.title" }
    Localized { id: soundWord; key: "settings.sound" }
    Localized { id: musicWord; key: "settings.music" }
    Localized { id: fullScreenWord; key: "settings.fullScreen" }

    Rectangle {
        anchors.fill: parent
        color: Theme.veil

        MouseArea {
            anchors.fill: parent
            hoverEnabled: true
            onClicked: view.Back()
            onWheel: wheel => wheel.accepted = true
        }
    }
    InterfaceCanvas {
        Panel {
            id: panel

            anchors.centerIn: parent
            width: Math.min(460, parent.width - 32)
            height: content.height + 2 * Theme.margin

            Column {
                id: content

                anchors.centerIn: parent
                width: parent.width - 2 * Theme.margin
                spacing: 14

                TitleText { height: 48; width: parent.width - 56; text: title.text }
                ToggleSwitch {
                    width: parent.width
                    icon: on ? "sound" : "sound-off"
                    text: soundWord.text
                    on: settings.sound
                    onClicked: settings.toggleSound()
                }
                ToggleSwitch {
                    width: parent.width
                    icon: on ? "music" : "music-off"
                    text: musicWord.text
                    on: settings.music
                    onClicked: settings.toggleMusic()
                }
                ToggleSwitch {
                    visible: !settings.handheld
                    width: parent.width
                    icon: "screen"
                    text: fullScreenWord.text
                    on: screen.Window.visibility === Window.FullScreen
                    onClicked: screen.Window.window.visibility = on ? Window.Windowed : Window.FullScreen
                }
            }
            CircleButton {
                anchors { right: parent.right; top: parent.top; margins: 22 }
                width: 48
                height: 48
                tint: Theme.chip
                icon: "close"
                onClicked: view.Back()
            }
            NumberAnimation on scale { from: 0.85; to: 1; duration: Theme.calm; easing.type: Easing.OutBack }
        }
    }
}
