import QtQuick
import Fernhallow

/// The title, which is visible at once and fades when the game behind it is ready.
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
            // The pause gives the scene below time to draw its first frame.
            PauseAnimation { duration: Theme.quick }
            NumberAnimation { property: "opacity"; duration: Theme.calm }
        }
    }

    PressArea { anchors.fill: parent; visible: title.shown; takesWheel: true }
    Image {
        property real lift: 0

        x: (title.width - width) / 2
        y: title.height * (title.tall ? 0.54 : 0.6) - height / 2 - lift
        width: Math.min(title.width * (title.tall ? 1.3 : 1), title.height * 1.15)
        fillMode: Image.PreserveAspectFit
        source: "../../content/pictures/title.png"
        cache: false

        SequentialAnimation on lift {
            loops: Animation.Infinite

            NumberAnimation { to: 10; duration: 1600; easing.type: Easing.InOutSine }
            NumberAnimation { to: 0; duration: 1600; easing.type: Easing.InOutSine }
        }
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
