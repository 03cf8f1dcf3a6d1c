import QtQuick
import Fernhallow

Group {
    id: bush

    property int tone: 1

    Ball { at: "0,-0.3,0"; size: "2,1.9,1.8"; sides: 8; color: Theme.leaves[bush.tone] }
    Ball { at: "0.9,-0.3,0.2"; size: "1.4,1.3,1.3"; sides: 8; color: Qt.lighter(Theme.leaves[bush.tone], 1.08) }
    Ball { at: "-0.8,-0.2,0.3"; size: "1.3,1.1,1.2"; sides: 8; color: Qt.darker(Theme.leaves[bush.tone], 1.08) }
}
