import QtQuick
import Fernhallow

Group {
    Drum { radius: 0.14; height: 2.6; sides: 6; color: Theme.beam }
    Box { at: "0.4,1.9,0.1"; turn: 12; size: "1.5,0.45,0.14"; bevel: 0.04; color: Theme.plank }
    Box { at: "-0.35,1.35,0.1"; turn: -20; size: "1.3,0.42,0.14"; bevel: 0.04; color: Theme.path }
}
