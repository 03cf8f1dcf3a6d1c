import QtQuick
import QtQuick3D
import Fernhallow

/// Decorations that a town gets when it reaches their level. If the town is open then, they appear with an animation.
/// They stand around one place, and only in the towns that `onlyInTowns` of the layout names, if it names any.
Solid {
    id: clutter

    required property var modelData
    property string locationID
    property int townLevel: 0
    property bool animated: false

    readonly property int requiredTownLevel: modelData.level ?? 0
    property bool displayed: false

    position: Qt.vector3d(modelData.place[0], 0, modelData.place[1])
    visible: displayed && (!modelData.onlyInTowns || modelData.onlyInTowns.includes(locationID))
    parts: Assembly { things: clutter.modelData.things }

    function fitLevel() { displayed = townLevel >= requiredTownLevel; }

    onTownLevelChanged: if (!animated || townLevel === 0 || townLevel === requiredTownLevel) fitLevel()
    onDisplayedChanged: if (displayed && animated) growth.restart()
    Component.onCompleted: fitLevel()

    Vector3dAnimation {
        id: growth

        target: clutter; property: "scale"
        from: "0,0,0"; to: "1,1,1"
        duration: 1000
        easing.type: Easing.OutBack
    }
}
