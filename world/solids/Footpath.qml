import QtQuick
import Fernhallow

/// A trodden path along `points`.
Group {
    id: path

    property list<real> points
    property real width: 2.6

    Ribbon { at: "0,0.075,0"; points: path.points; width: path.width + 0.5; color: Theme.bank }
    Ribbon { at: "0,0.09,0"; points: path.points; width: path.width; color: Theme.path }
}
