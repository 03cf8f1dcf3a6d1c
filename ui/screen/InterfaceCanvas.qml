import QtQuick
import Fernhallow

/// Where the interface of a view lies: it fills the screen, in the units that its looks are designed in.
/// It is at least 514 by 914 units large, either way round. One canvas never stands in another.
Item {
    id: canvas

    readonly property alias factor: adjuster.factor
    readonly property alias landscape: orientation.landscape
    readonly property alias tablet: orientation.tablet
    /// A phone on its side: there is little height to spare.
    readonly property bool low: height < 600
    /// Between the edge of the screen and what lies next to it.
    readonly property real margin: landscape ? 18 : 16
    /// This corner belongs to the button of the menu, in every view.
    readonly property rect menuCorner: Qt.rect(width - margin - 56, landscape ? 15 : 78, 56, 56)

    width: parent.width / factor
    height: parent.height / factor
    scale: factor
    transformOrigin: Item.TopLeft

    CanvasScale { id: adjuster }
    OrientationState { id: orientation }
}
