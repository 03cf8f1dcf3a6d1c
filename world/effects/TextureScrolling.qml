import QtQuick

/// Scrolls a repeating texture at a constant speed.
QtObject {
    id: scrolling

    /// The speed in lengths of the texture a second.
    property real scrollSpeed: 0.5
    property bool scrollX: true
    property bool scrollY: true

    property real way: 0
    readonly property vector2d offset: Qt.vector2d(scrollX ? way : 0, scrollY ? way : 0)

    NumberAnimation on way {
        running: scrolling.scrollSpeed !== 0
        from: 0
        to: Math.sign(scrolling.scrollSpeed)
        duration: 1000 / Math.abs(scrolling.scrollSpeed)
        loops: Animation.Infinite
    }
}
