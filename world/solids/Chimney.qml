import QtQuick
import Fernhallow

Group {
    id: chimney

    property real height: 3

    Box { size: Qt.vector3d(1.1, chimney.height, 1.1); color: Theme.stone }
    Box { at: Qt.vector3d(0, chimney.height - 0.2, 0); size: "1.5,0.4,1.5"; color: Qt.darker(Theme.stone, 1.15) }
}
