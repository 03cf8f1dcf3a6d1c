import QtQuick
import Fernhallow

/// A landing stage that runs out along x.
Group {
    id: pier

    property real length: 8

    Repeated {
        at: "0.4,0.7,0"; count: pier.length / 0.8; step: "0.8,0,0"
        Box { size: "0.7,0.18,2.4"; bevel: 0.04; color: Theme.plank }
    }
    Repeated {
        at: "0.5,-0.6,-1.15"; count: pier.length / 2.6; step: "2.6,0,0"
        Drum { radius: 0.2; height: 2; sides: 6; color: Theme.beam }
        Drum { at: "0,0,2.3"; radius: 0.2; height: 2; sides: 6; color: Theme.beam }
    }
}
