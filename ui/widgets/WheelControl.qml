import QtQuick
import Fernhallow

/// An endless wheel that is dragged, glides on and snaps to one of its values. A tap on a neighbour and the mouse
/// wheel turn it by one row.
///
///     WheelControl { values: ["a", "b"]; initialValue: "b"; onChosen: value => …; delegate: BodyText { text: value } }
Rectangle {
    id: control

    property var values: []
    /// The first selected value; its letter case is ignored. Without it the wheel starts at its middle value.
    property var initialValue
    /// Draws one row, which it fills. It reads the row's value as `value`.
    property Component delegate: BodyText {
        horizontalAlignment: Text.AlignHCenter
        fontSizeMode: Text.HorizontalFit
        text: value
        strong: true
    }
    /// Its rows stand side by side, and it is dragged sideways.
    property bool horizontal: false
    /// The distance from one row to the next.
    property real step: 52
    property int rows: 3
    readonly property int selectedIndex: wheel.currentIndex
    readonly property var selectedValue: values[selectedIndex]

    /// The wheel has stopped after the player turned it.
    signal chosen(var value)

    /// Glides to a value without reporting it.
    function scrollTo(index) { wheel.currentIndex = index }
    function turnTo(index) {
        if (!wheel.count) return
        scrollTo((index + wheel.count) % wheel.count)
        chosen(selectedValue)
    }
    function reset() {
        const found = values.findIndex(value => String(value).toLowerCase() === String(initialValue).toLowerCase())
        const index = found >= 0 ? found : Math.floor((values.length - 1) / 2)
        // A wheel that is already moving to this value is not interrupted.
        if (index !== selectedIndex) wheel.positionViewAtIndex(index, PathView.Center)
    }

    implicitWidth: horizontal ? rows * step : 160
    implicitHeight: horizontal ? 64 : rows * step
    radius: Theme.innerCorner
    color: Theme.inset
    clip: true
    onInitialValueChanged: Qt.callLater(reset)

    Rectangle {
        anchors.centerIn: parent
        width: control.horizontal ? control.step : parent.width - 12
        height: control.horizontal ? parent.height - 12 : control.step
        radius: 12
        color: "white"
        border { color: Theme.money; width: Theme.line }
    }
    PathView {
        id: wheel

        /// The number of rows, which is larger than the visible one, so that rows appear and disappear outside of the
        /// wheel.
        readonly property int places: Math.max(1, Math.min(count, control.rows + 2))
        readonly property real length: places * control.step
        readonly property point way: control.horizontal ? Qt.point(length, 0) : Qt.point(0, length)

        anchors.fill: parent
        model: control.values
        pathItemCount: places
        interactive: count > 1
        dragMargin: control.horizontal ? height : width
        preferredHighlightBegin: 0.5
        preferredHighlightEnd: 0.5
        highlightMoveDuration: 180
        snapMode: PathView.SnapToItem
        flickDeceleration: 600
        path: Path {
            startX: (wheel.width - wheel.way.x) / 2
            startY: (wheel.height - wheel.way.y) / 2

            PathLine { relativeX: wheel.way.x; relativeY: wheel.way.y }
        }
        delegate: Item {
            id: row

            required property int index
            required property var modelData
            /// The distance from the middle, in rows.
            readonly property real distance: Math.hypot(x + (width - wheel.width) / 2, y + (height - wheel.height) / 2) / control.step

            width: control.horizontal ? control.step : wheel.width
            height: control.horizontal ? wheel.height : control.step
            opacity: Math.max(0, 1 - 0.2 * distance)
            scale: Math.max(0.5, 1 - 0.2 * distance)

            Loader {
                readonly property var value: row.modelData

                anchors { fill: parent; leftMargin: 12; rightMargin: 12 }
                sourceComponent: control.delegate
            }
        }
        onModelChanged: Qt.callLater(control.reset)
        onMovementEnded: control.chosen(control.selectedValue)

        PressArea {
            anchors.fill: parent
            onTapped: place => {
                const index = wheel.indexAt(place.x, place.y)
                if (index >= 0) control.turnTo(index)
            }
        }
        WheelHandler {
            rotationScale: 1 / 15
            onRotationChanged: if (Math.abs(rotation) >= 1) {
                control.turnTo(wheel.currentIndex - Math.sign(rotation))
                rotation = 0
            }
        }
    }
}
