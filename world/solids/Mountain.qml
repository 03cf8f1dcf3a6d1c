import QtQuick
import Fernhallow

/// A steep rock with snow on top, 1 wide and about as high.
Group {
    component Peak: Group {
        id: peak

        property real height: 1

        Drum { radius: 0.52; top: 0.2; height: peak.height * 0.6; sides: 7; color: Theme.stone }
        Drum { at: Qt.vector3d(0, peak.height * 0.6, 0); radius: 0.2; top: 0; height: peak.height * 0.4; sides: 7; color: Theme.cloth }
        Drum { radius: 0.62; top: 0.34; height: peak.height * 0.26; sides: 7; turn: 25; color: Qt.darker(Theme.stone, 1.1) }
    }

    Peak { height: 1.15 }
    Peak { at: "0.42,0,0.16"; scale: 0.62; turn: 40 }
    Peak { at: "-0.4,0,0.22"; scale: 0.5; turn: 70 }
}
