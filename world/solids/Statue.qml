import QtQuick
import Fernhallow

/// The founder of the town, in gold on a pedestal among flowers.
Group {
    Drum { radius: 2.6; height: 0.4; sides: 14; color: Theme.stone }
    Drum { at: "0,0.2,0"; radius: 2.2; height: 0.4; sides: 14; color: Theme.leaves[0] }
    Repeated {
        count: 9; turnStep: 40
        Ball { at: "0,0.5,1.75"; size: "0.5,0.4,0.5"; sides: 6; color: Theme.roofs[0] }
    }
    Box { at: "0,0.4,0"; size: "1.6,1.9,1.6"; color: Theme.stone }
    Box { at: "0,2.2,0"; size: "1.9,0.3,1.9"; color: Theme.stone }
    Drum { at: "0,2.5,0"; radius: 0.75; top: 0.3; height: 1.6; sides: 10; color: Theme.money }
    Ball { at: "0,3.9,0"; size: "0.95,0.95,0.95"; sides: 10; color: Theme.money }
    Box { at: "0.6,3.1,0.2"; tilt: "0,0,-50"; size: "0.25,1.2,0.25"; color: Theme.money }
}
