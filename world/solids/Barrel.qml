import QtQuick
import Fernhallow

Group {
    Drum { radius: 0.42; top: 0.55; height: 0.6; sides: 9; color: Theme.plank }
    Drum { at: "0,0.6,0"; radius: 0.55; top: 0.42; height: 0.6; sides: 9; color: Theme.plank }
    Drum { at: "0,0.25,0"; radius: 0.54; height: 0.12; sides: 9; color: Theme.iron }
    Drum { at: "0,0.85,0"; radius: 0.54; height: 0.12; sides: 9; color: Theme.iron }
}
