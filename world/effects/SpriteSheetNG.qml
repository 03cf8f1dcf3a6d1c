import QtQuick

/// Plays the pictures of a sheet one after the other: the scale and the offset of its texture. The last row of a sheet
/// with several rows is not shown.
QtObject {
    id: sheet

    property int uvTieX: 1
    property int uvTieY: 1
    property real fps: 10

    readonly property vector2d size: Qt.vector2d(1 / uvTieX, 1 / uvTieY)
    readonly property int pictures: uvTieX * Math.max(1, uvTieY - 1)
    property real played: 0
    readonly property int picture: Math.floor(played) % pictures
    readonly property vector2d offset: Qt.vector2d(picture % uvTieX * size.x, 1 - size.y * (1 + Math.floor(picture / uvTieX)))

    NumberAnimation on played {
        from: 0
        to: sheet.pictures
        duration: 1000 * sheet.pictures / sheet.fps
        loops: Animation.Infinite
    }
}
