import QtQuick
import Fernhallow

Group {
    id: pine

    property int tone: 0

    Drum { radius: 0.5; top: 0; height: 2.6; sides: 4; color: Theme.beam }
    Drum { at: "0,0.9,0"; radius: 2.4; top: 0; height: 4; sides: 7; color: Theme.pines[pine.tone] }
    Drum { at: "0,2.9,0"; radius: 1.9; top: 0; height: 3.4; sides: 7; color: Qt.lighter(Theme.pines[pine.tone], 1.08) }
    Drum { at: "0,4.8,0"; radius: 1.35; top: 0; height: 2.9; sides: 7; color: Qt.lighter(Theme.pines[pine.tone], 1.16) }
}
