import QtQuick
import Fernhallow

/// A short hop of `target` that draws attention to a change.
SequentialAnimation {
    id: bounce

    property Item target

    NumberAnimation { target: bounce.target; property: "scale"; to: 1.15; duration: 80; easing.type: Easing.OutQuad }
    NumberAnimation { target: bounce.target; property: "scale"; to: 1; duration: 280; easing.type: Easing.OutBack; easing.overshoot: 3 }
}
