import QtQuick
import Fernhallow

/// Water along `points`, with its banks.
Group {
    id: river

    property list<real> points
    property real width: 8

    Ribbon { at: "0,0.05,0"; points: river.points; width: river.width + 2.4; color: Theme.bank }
    Ribbon { at: "0,0.08,0"; points: river.points; width: river.width; color: Qt.lighter(Theme.water, 1.18) }
    Ribbon { at: "0,0.11,0"; points: river.points; width: river.width - 1.2; color: Theme.water }
}
