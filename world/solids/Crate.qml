import QtQuick
import Fernhallow

/// A box of planks, full of something.
Group {
    id: crate

    property color content: Theme.crops[2]

    Box { size: "1.4,0.9,1.1"; bevel: 0.05; color: Theme.plank }
    Repeated {
        at: "-0.38,0.65,-0.2"; count: 3; step: "0.38,0,0"
        Ball { size: "0.45,0.45,0.45"; sides: 6; color: crate.content }
        Ball { at: "0.05,0.02,0.4"; size: "0.45,0.45,0.45"; sides: 6; color: crate.content }
    }
}
