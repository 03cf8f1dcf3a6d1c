import QtQuick
import Fernhallow

/// The colours of a rank or of its reward: gold, silver, bronze, and two that take turns below them.
QtObject {
    property int index: 0

    readonly property color dark: ["#d99a1c", "#8d99a8", "#b9703f", "#b9a37c", "#9db08a"][index]
    readonly property color medium: ["#f6c955", "#c3ccd6", "#e2a577", "#e3cfa4", "#cfdcb6"][index]
    readonly property color light: ["#fdf0c8", "#eceff2", "#fae4d2", "#f6eed9", "#f0f3e0"][index]
}
