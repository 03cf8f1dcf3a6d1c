import QtQuick
import QtQuick3D
import Fernhallow

/// The view of the kingdom: its map with the camera, and what lies over it.
Item {
    readonly property alias contentPlace: place

    anchors.fill: parent

    RegionViewInstaller {}

    MapWorld {
        id: world

        anchors.fill: parent
        target: rig.target
        distance: rig.distance
        slant: rig.slant
        covered: screens.screenOpen

        Node { id: place }
    }
    ScreenWatcher { id: screens }
    CameraRig {
        id: rig

        viewport: Qt.size(world.width, world.height)
    }

    RegionBlockableButton { id: zooming; blockableID: RegionBlockableID.RegionCameraZoom }
    ZoomButtons { enabled: zooming.interactable }
    RegionHud {}
    TapCircles { anchors.fill: parent }
}
