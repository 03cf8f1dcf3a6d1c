import QtQuick
import Fernhallow

Group {
    Box { size: "3.6,0.35,1.4"; color: Theme.stone }
    Box { at: "0,0.1,0"; size: "3.2,0.35,1"; color: Theme.soil }
    Repeated {
        at: "-1.2,0.3,0.15"; count: 4; step: "0.8,0,0"
        Ball { size: "0.6,0.55,0.55"; sides: 7; color: Theme.leaves[0] }
        Ball { at: "0.1,0.42,0.1"; size: "0.4,0.32,0.4"; sides: 6; color: Theme.roofs[0] }
        Ball { at: "-0.25,0.36,-0.2"; size: "0.36,0.3,0.36"; sides: 6; color: Theme.flowers[1] }
    }
}
