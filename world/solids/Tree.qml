import QtQuick
import Fernhallow

Group {
    id: tree

    property color leaves: Theme.leaves[0]

    Drum { radius: 0.42; top: 0.28; height: 2.6; sides: 8; color: Theme.beam }
    Ball { at: "0,1.7,0"; size: "4.4,4.2,4.4"; color: tree.leaves }
    Ball { at: "1.1,3.6,-0.3"; size: "2.8,2.6,2.8"; color: Qt.lighter(tree.leaves, 1.1) }
    Ball { at: "-1.4,2,0.9"; size: "2.5,2.4,2.5"; color: Qt.darker(tree.leaves, 1.1) }
}
