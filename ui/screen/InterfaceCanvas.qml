import QtQuick
import Fernhallow

/// Where the interface of a view lies: it fills the screen, in the units that its looks are designed in.
Item {
    id: canvas

    readonly property alias factor: adjuster.factor
    readonly property alias landscape: orientation.landscape
    readonly property alias tablet: orientation.tablet

    width: parent.width / factor
    height: parent.height / factor
    scale: factor
    transformOrigin: Item.TopLeft

    CanvasScale { id: adjuster }
    OrientationState { id: orientation }
}
