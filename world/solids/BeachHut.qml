import QtQuick
import Fernhallow

/// An islander's dwelling: a striped hut under thatch. It is small, so that it is not mistaken for a building that can
/// be tapped.
Group {
    id: hut

    property color cloth: Theme.roofs[0]

    Box { size: "5.4,0.5,5"; color: Theme.plank }
    Box { at: "0,0.4,-0.3"; size: "4.4,2.8,3.6"; color: Theme.cloth }
    Repeated {
        at: "-1.65,0.4,-0.3"; count: 4; step: "1.1,0,0"
        Box { size: "0.5,2.8,3.66"; bevel: 0.02; color: hut.cloth }
    }
    Gable { at: "0,3.1,-0.3"; turn: 90; size: "3.6,1.8,4.4"; color: hut.cloth }
    Roof { at: "0,3,-0.3"; turn: 90; size: "4.8,1.9,5.2"; rows: 3; color: Theme.thatch }
    Box { at: "0,0.4,1.5"; size: "1.3,2.2,0.2"; color: Theme.darkWood }
}
