import QtQuick
import QtQuick3D
import Fernhallow

/// The view of the kingdom: its map with the camera, and what lies over it.
Item {
    readonly property alias contentPlace: place

    anchors.fill: parent

    RegionViewInstaller {}

    World {
        id: world

        anchors.fill: parent
        target: rig.target
        distance: rig.distance
        slant: rig.slant

        Node { id: place }
    }
    CameraRig {
        id: rig

        viewport: Qt.size(world.width, world.height)
    }

    ZoomButtons {}
    RegionHud {}
}
