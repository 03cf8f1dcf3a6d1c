import QtQuick

/// A colour that swells from `startValue` to `endValue`, for the `paint` of a solid.
MaterialAnimator {
    property color startValue
    property color endValue

    readonly property color value: Qt.tint(startValue, Qt.alpha(endValue, factor))
}
