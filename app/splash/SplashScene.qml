import QtQuick
import Fernhallow

/// The title stands there at once; the world below it follows as soon as it is made.
Rectangle {
    id: splash

    readonly property bool tall: height > width

    anchors.fill: parent
    gradient: Gradient {
        GradientStop { position: 0; color: Theme.sky }
        GradientStop { position: 1; color: Theme.panel }
    }

    Splashscreen { loadInitDelay: 1 }

    Loader {
        id: world

        anchors.fill: parent
        active: false
        opacity: status === Loader.Ready ? 1 : 0
        sourceComponent: World {
            sky: "transparent"
            distance: splash.tall ? 90 : 54
            slant: 27
            target: Qt.vector3d(0, splash.tall ? 3 : 5, 0)

            Diorama {}
        }

        Behavior on opacity { NumberAnimation { duration: Theme.calm } }
    }
    Timer {
        interval: 30
        running: true
        onTriggered: world.active = true
    }
    TitleText {
        anchors.horizontalCenter: parent.horizontalCenter
        y: splash.height * (splash.tall ? 0.16 : 0.05)
        text: "Fernhallow"
        font.pixelSize: Math.min(splash.width / 6, splash.height / 5)
        style: Text.Outline
        styleColor: Theme.lightText

        NumberAnimation on scale { from: 0.7; to: 1; duration: 400; easing.type: Easing.OutBack }
    }
}
