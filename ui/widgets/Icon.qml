import QtQuick
import Fernhallow

/// A picture of content/icons/ by its name, sharp at every size.
Image {
    id: icon

    property string name
    property real size: 32

    width: size
    height: size
    sourceSize: Qt.size(size, size)
    source: name ? "../../content/icons/" + name + ".svg" : ""
}
