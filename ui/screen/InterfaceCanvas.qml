import QtQuick
import Fernhallow

/// The area of a view's interface. It fills the screen, and its units are those in which looks are designed. Its size
/// is at least 514 by 914 units, or 914 by 514. A canvas must not stand in another one.
Item {
    id: canvas

    readonly property alias factor: adjuster.factor
    readonly property alias landscape: orientation.landscape
    readonly property alias tablet: orientation.tablet
    /// Whether this is a phone in landscape, with little height.
    readonly property bool low: height < 600
    /// The distance of items from the edge of the screen.
    readonly property real margin: landscape ? 18 : 16
    /// The corner that every view must leave free for the button of the menu.
    readonly property rect menuCorner: Qt.rect(width - margin - 56, landscape ? 15 : 78, 56, 56)

    width: parent.width / factor
    height: parent.height / factor
    scale: factor
    transformOrigin: Item.TopLeft

    CanvasScale { id: adjuster }
    OrientationState { id: orientation }
}
