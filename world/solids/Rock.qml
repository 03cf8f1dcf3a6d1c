import QtQuick
import Fernhallow

Group {
    Ball { at: "0,-0.5,0"; size: "2.2,1.8,1.7"; sides: 6; color: Theme.stone }
    Ball { at: "1,-0.35,0.4"; turn: 40; size: "1.3,1.1,1.1"; sides: 5; color: Qt.darker(Theme.stone, 1.1) }
}
