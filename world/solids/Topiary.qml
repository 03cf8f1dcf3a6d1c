import QtQuick
import Fernhallow

/// A potted shrub that is cut into balls.
Group {
    Box { size: "1.5,1,1.5"; taper: 1.12; color: Theme.stone }
    Drum { at: "0,0.9,0"; radius: 0.14; height: 3.4; sides: 6; color: Theme.beam }
    Ball { at: "0,1.2,0"; size: "2.1,2,2.1"; sides: 12; color: Theme.leaves[1] }
    Ball { at: "0,3.1,0"; size: "1.5,1.4,1.5"; sides: 11; color: Theme.leaves[0] }
    Ball { at: "0,4.4,0"; size: "0.9,0.9,0.9"; sides: 9; color: Theme.leaves[0] }
}
