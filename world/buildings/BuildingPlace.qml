import QtQuick
import QtQuick3D
import Fernhallow

/// A place in the town with what stands there: an empty plot or a building. It shows what it is told; what stands
/// directly in it, such as the view of a producer, stands on the building.
Node {
    id: place

    required property var modelData

    /// 0 is the empty plot; buildings have three looks, the town hall one, the worker building six.
    property int visualsLevel: 0
    /// The empty plot beckons.
    property bool buildable: false
    property bool selected: false
    /// How fast it works; at 0 its moving parts stand still.
    property real pace: 1

    readonly property string producer: modelData.producer ?? ""
    readonly property vector3d size: look.item ? look.item.size.times(enlargement) : Qt.vector3d(12, 8, 9)
    /// Buildings are large for their people, as in a toy town.
    readonly property real enlargement: 1.25

    function tap() { nudge.restart(); }
    function upgrade() { jump.restart(); }

    position: Qt.vector3d(modelData.place[0], 0, modelData.place[1])
    eulerRotation.y: modelData.place[2] ?? 0

    Node {
        scale: Qt.vector3d(place.enlargement, place.enlargement, place.enlargement)

        Loader3D {
            id: look

            Component.onCompleted: setSource(Qt.resolvedUrl(place.modelData.look + ".qml"), { visualsLevel: place.visualsLevel })
        }
    }
    Binding { target: look.item; property: "visualsLevel"; value: place.visualsLevel }
    Binding { target: look.item; property: "pace"; value: place.visualsLevel > 0 ? place.pace : 0 }
    Plot {
        visible: place.visualsLevel === 0 && look.item !== null && look.item.hasPlot
        size: place.size
        beckons: place.buildable
    }
    SelectionRing {
        radius: Math.max(place.size.x, place.size.z) * 0.62
        shown: place.selected
    }

    SequentialAnimation {
        id: nudge

        NumberAnimation { target: look; property: "scale.y"; to: 0.92; duration: Theme.quick / 2; easing.type: Easing.OutQuad }
        NumberAnimation { target: look; property: "scale.y"; to: 1; duration: Theme.calm; easing.type: Easing.OutBack; easing.overshoot: 4 }
    }
    ParallelAnimation {
        id: jump

        Vector3dAnimation { target: look; property: "scale"; from: "0.8,0.6,0.8"; to: "1,1,1"; duration: 400; easing.type: Easing.OutBack; easing.overshoot: 3 }
    }
}
