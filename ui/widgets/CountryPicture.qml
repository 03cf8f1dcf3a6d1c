import QtQuick

/// A picture from content/pictures that fills its parent. It is square, so that a tall window sees its middle from top
/// to bottom, and a wide one from side to side and a little more of what is above the middle.
Image {
    property string name
    /// How much of what a wide window cuts off is above it.
    property real cutAbove: 0.44

    x: (parent.width - width) / 2
    y: (parent.height - height) * cutAbove
    width: Math.max(parent.width, parent.height)
    height: width
    source: name ? "../../content/pictures/" + name + ".jpg" : ""
    cache: false
    mipmap: true
}
