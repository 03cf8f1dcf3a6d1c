import QtQuick
import QtQuick.Window
import Fernhallow

/// The screen of the settings.
ScreenSheet {
    id: screen

    view: View { type: ViewKind.SettingsScreen }
    title: heading.text

    SettingsControl { id: settings }
    Localized { id: heading; key: "settings.title" }
    Localized { id: soundWord; key: "settings.sound" }
    Localized { id: musicWord; key: "settings.music" }
    Localized { id: fullScreenWord; key: "settings.fullScreen" }
    ConfigVersionLocalizable { id: configuration }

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
        onClicked: screen.Window.window.toggleFullScreen()
    }
    ActionButton {
        width: parent.width
        text: accountWord.text
        tint: Theme.workers
        onClicked: settings.openAccount()

        Localized { id: accountWord; key: "account.title" }
    }
    PageLinks { width: parent.width; pages: ["urlSupport", "urlTallowby", "urlLarkspan"] }
    BodyText {
        anchors.horizontalCenter: parent.horizontalCenter
        text: "GV " + Qt.application.version + " / CV " + configuration.text
        font.pixelSize: Theme.smallText
        color: Theme.softText
    }
}
