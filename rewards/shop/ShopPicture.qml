import QtQuick
import QtQuick.Window

/// A picture of content/pictures/shop/ by its name.
Image {
    property string name
    readonly property int sharpness: Math.max(1, Math.ceil(Math.min(Window.width, Window.height) / 720))

    fillMode: Image.PreserveAspectFit
    mipmap: true
    sourceSize.height: height * sharpness
    source: name && height > 0 ? "../../content/pictures/shop/" + name + ".svg" : ""
}
