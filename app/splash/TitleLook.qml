import QtQuick
import Fernhallow

/// The title stands there at once; the world below it follows as soon as it is made.
Rectangle {
    id: title

    property bool shown: true
    readonly property bool tall: height > width

    anchors.fill: parent
    z: 2
    gradient: Gradient {
        GradientStop { position: 0; color: Theme.sky }
        GradientStop { position: 1; color: Theme.panel }
    }

    states: State {
        when: !title.shown
        PropertyChanges { target: title; opacity: 0 }
    }
    transitions: Transition {
        SequentialAnimation {
            // What lies below draws its first picture meanwhile.
            PauseAnimation { duration: Theme.quick }
            NumberAnimation { property: "opacity"; duration: Theme.calm }
        }
    }

    MouseArea {
        anchors.fill: parent
        visible: title.shown
        hoverEnabled: true
        onWheel: wheel => wheel.accepted = true
    }
    Loader {
        id: world

        anchors.fill: parent
        active: false
        opacity: status === Loader.Ready ? 1 : 0
        sourceComponent: World {
            sky: "transparent"
            distance: title.tall ? 90 : 54
            slant: 27
            target: Qt.vector3d(0, title.tall ? 3 : 5, 0)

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
        y: title.height * (title.tall ? 0.16 : 0.05)
        text: "Fernhallow"
        font.pixelSize: Math.min(title.width / 6, title.height / 5)
        style: Text.Outline
        styleColor: Theme.lightText

        NumberAnimation on scale { from: 0.7; to: 1; duration: 400; easing.type: Easing.OutBack }
    }
}
