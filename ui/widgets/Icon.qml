import QtQuick
import QtQuick.Window
import Fernhallow

/// A picture of content/icons/ by its name, sharp at every size.
Image {
    id: icon

    property string name
    property real size: 32
    /// The factor by which the picture is rendered larger, for the interface grows with the window.
    readonly property int sharpness: Math.max(1, Math.ceil(Math.min(Window.width, Window.height) / 800))

    // A row doesn't notice that an icon disappears while the row itself is hidden; it does notice a width of 0.
    width: name || visible ? size : 0
    height: size
    sourceSize: Qt.size(size * sharpness, size * sharpness)
    source: name ? Qt.resolvedUrl("../../content/icons/" + name + ".svg") : ""
}
