import QtQuick
import Fernhallow

/// A mountain of bare rock between two smaller ones, mostly with snow on top.
Group {
    id: peak

    property real height: 30
    property bool snowy: true
    property bool fiery: false

    component Rock: Group {
        id: rock

        property real height: peak.height

        Drum { radius: rock.height * 0.72; top: rock.height * 0.28; height: rock.height * 0.6; sides: 7; color: Theme.stone }
        Drum {
            at: Qt.vector3d(0, rock.height * 0.6, 0)
            radius: rock.height * 0.28; top: 0; height: rock.height * 0.4; sides: 7
            color: peak.snowy ? Theme.cloth : peak.fiery ? Theme.crops[2] : Theme.stone
        }
        Drum {
            turn: 25; radius: rock.height * 0.86; top: rock.height * 0.47; height: rock.height * 0.26; sides: 7
            color: Qt.darker(Theme.stone, 1.1)
        }
    }

    Rock {}
    Rock { at: Qt.vector3d(peak.height * 0.58, 0, peak.height * 0.14); turn: 40; height: peak.height * 0.54 }
    Rock { at: Qt.vector3d(-peak.height * 0.56, 0, peak.height * 0.19); turn: 70; height: peak.height * 0.43 }
}
