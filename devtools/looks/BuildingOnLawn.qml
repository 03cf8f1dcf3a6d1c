import QtQuick
import QtQuick3D
import Fernhallow

/// A building at rest on a round piece of lawn, as the card of its blueprint shows it.
Node {
    id: scene

    required property string look
    required property int visualsLevel

    Loader3D {
        id: building

        Component.onCompleted: setSource(Looks.urlOf(scene.look), { visualsLevel: scene.visualsLevel, pace: 0 })
    }
    Solid {
        id: lawn

        readonly property real radius: building.item ? building.item.size.x / 2 + 2.6 : 1

        scale: Qt.vector3d(radius, 1, radius * 0.9)
        parts: [
            Drum { at: "0,-1.5,0"; radius: 0.93; top: 0.98; height: 1; sides: 40; color: Theme.soil },
            Drum { at: "0,-0.52,0"; radius: 1; height: 0.5; sides: 40; color: Theme.ground }
        ]
    }
}
