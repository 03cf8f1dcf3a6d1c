import QtQuick

/// As many columns as fit the width of its parent. Its children take `cellWidth`.
Grid {
    property real narrowest: 210
    readonly property real cellWidth: Math.floor((width + spacing) / columns) - spacing

    width: parent.width
    columns: Math.max(1, Math.floor(width / narrowest))
    spacing: 8
}
