import QtQuick
import QtQuick3D
import Fernhallow

/// The view of a town: the world with its camera, and what lies over it.
Item {
    readonly property alias contentPlace: place

    anchors.fill: parent

    TownViewInstaller {}

    World {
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

    ZoomButtons { unlockedBy: UnlockConditionType.TownZoom }
    TownHud {}
    InterfaceCanvas { BossTownResetCurtain {} }
    TapCircles { anchors.fill: parent }
}
