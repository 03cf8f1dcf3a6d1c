import QtQuick
import Fernhallow

Group {
    id: tree

    property int tone: 0
    /// How round it is.
    property int sides: 12

    Drum { radius: 0.42; top: 0.28; height: 2.8; sides: 7; color: Theme.beam }
    Ball { at: "0,1.8,0"; size: "4.4,4.2,4.4"; sides: tree.sides; color: Theme.leaves[tree.tone] }
    Ball { at: "1.1,3.7,-0.3"; size: "2.8,2.6,2.8"; sides: Math.max(8, tree.sides - 2); color: Qt.lighter(Theme.leaves[tree.tone], 1.1) }
    Ball { at: "-1.4,2.2,0.9"; size: "2.4,2.2,2.4"; sides: Math.max(8, tree.sides - 2); color: Qt.darker(Theme.leaves[tree.tone], 1.05) }
}
