import QtQuick
import QtQuick3D
import Fernhallow

/// A building space of the town with its empty plot or building. It only shows its properties; its direct children,
/// such as the view of a producer, stand on the building.
Node {
    id: place

    required property var modelData

    /// 0 is the empty plot; buildings have three looks, the worker building six.
    property int visualsLevel: 0
    /// Whether the empty plot shows that it can be built on.
    property bool buildable: false
    property bool selected: false
    /// Whether the next level can be bought, which an arrow above the roof shows.
    property bool upgradable: false
    /// Whether the producer has no workers.
    property bool lacksWorkers: false
    /// The shift that keeps the signs above the roof in sight.
    property vector3d signShift
    /// The speed of its moving parts; at 0 they stand still.
    property real pace: 1

    readonly property string producer: modelData.producer ?? ""
    readonly property vector3d size: look.item ? look.item.size.times(enlargement) : Qt.vector3d(12, 8, 9)
    /// Buildings are large for their people, as in a toy town.
    readonly property real enlargement: 1.25

    function tap() { nudge.restart(); }
    function upgrade() { jump.restart(); }

    onVisualsLevelChanged: {
        if (opening.running || visualsLevel === 0) return;
        jump.restart();
        dust.burst();
    }

    position: Qt.vector3d(modelData.place[0], 0, modelData.place[1])
    eulerRotation.y: modelData.place[2] ?? 0

    Node {
        scale: Qt.vector3d(place.enlargement, place.enlargement, place.enlargement)

        Loader3D {
            id: look

            Component.onCompleted: {
                const { look, roof } = place.modelData;
                setSource(Looks.urlOf(look + ".qml"), Object.assign({ visualsLevel: place.visualsLevel }, roof && { roof }));
            }
        }
        Loader3D { active: place.visualsLevel === 0; sourceComponent: look.item?.plot ?? null }
    }
    Binding { target: look.item; property: "buildable"; value: place.buildable }
    Binding { target: look.item; property: "visualsLevel"; value: place.visualsLevel }
    Binding { target: look.item; property: "pace"; value: place.visualsLevel > 0 ? place.pace : 0 }
    // A building that exists when the town is opened appears without an animation
    FrameAnimation { id: opening; running: currentFrame < 5 }
    Dust { id: dust; radius: Math.max(place.size.x, place.size.z) / 2 }
    Node {
        position: place.signShift

        RoofSign {
            shown: place.upgradable
            height: place.size.y + 1
            x: place.lacksWorkers ? -2.2 : 0
            tint: Qt.darker(Theme.yes, 1.15)
            emblem: [
                Gable { at: "0,-0.1,0"; turn: 90; size: "0.16,0.95,1.6"; color: Theme.cloth },
                Box { at: "0,-0.8,0"; size: "0.6,0.75,0.16"; bevel: 0.02; color: Theme.cloth }
            ]
        }
        RoofSign {
            shown: place.lacksWorkers
            height: place.size.y + 1
            x: place.upgradable ? 2.2 : 0
            tint: Theme.workers
            emblem: [
                Ball { at: "0,-0.85,0"; size: "1.3,0.8,0.2"; sides: 10; color: Theme.cloth },
                Ball { at: "0,0.05,0"; size: "0.8,0.8,0.2"; sides: 10; color: Theme.cloth }
            ]
        }
    }
    SelectionRing {
        radius: Math.max(place.size.x, place.size.z) * 0.62
        shown: place.selected
    }

    SequentialAnimation {
        id: nudge

        NumberAnimation {
            target: look; property: "scale.y"; to: 0.92; duration: Theme.quick / 2; easing.type: Easing.OutQuad
        }
        NumberAnimation {
            target: look; property: "scale.y"; to: 1; duration: Theme.calm; easing.type: Easing.OutBack
            easing.overshoot: 4
        }
    }
    ParallelAnimation {
        id: jump

        Vector3dAnimation {
            target: look; property: "scale"; from: "0.8,0.6,0.8"; to: "1,1,1"; duration: 400
            easing.type: Easing.OutBack; easing.overshoot: 3
        }
    }
}
