import QtQuick
import Fernhallow

Group {
    id: pine

    property color needles: Theme.pines[0]

    Drum { radius: 0.35; height: 1.2; sides: 7; color: Theme.beam }
    Drum { at: "0,0.9,0"; radius: 2.3; top: 0.7; height: 2.6; sides: 10; color: pine.needles }
    Drum { at: "0,2.8,0"; radius: 1.8; top: 0.45; height: 2.3; sides: 10; color: Qt.lighter(pine.needles, 1.1) }
    Drum { at: "0,4.5,0"; radius: 1.3; top: 0.02; height: 2.5; sides: 10; color: Qt.lighter(pine.needles, 1.22) }
}
