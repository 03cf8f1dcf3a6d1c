import QtQuick
import Fernhallow

/// A product on its way between producers. It is about two metres large, so that it can be recognised from afar.
Group {
    id: good

    /// The name of its type.
    property string product

    component Kind: Group {
        property string product
        visible: good.product === product
    }

    Kind {
        product: "Wheat"
        Drum { at: "0,-1,0"; radius: 0.55; top: 0.3; height: 1.1; sides: 9; color: Theme.crops[0] }
        Drum { at: "0,0.1,0"; radius: 0.3; top: 0.85; height: 1; sides: 9; color: Qt.lighter(Theme.crops[0], 1.1) }
        Drum { at: "0,-0.02,0"; radius: 0.36; height: 0.2; sides: 9; color: Theme.warning }
        Repeated {
            count: 6; turnStep: 60
            Ball { at: "0.5,0.75,0"; size: "0.6,1,0.6"; sides: 6; color: Theme.crops[0] }
        }
    }
    Kind { product: "Flour"; Sack { at: "0,-0.4,0"; scale: 1.6 } }
    Kind {
        product: "WaterBuckets"
        Drum { at: "0,-0.8,0"; radius: 0.65; top: 0.9; height: 1.3; sides: 10; color: Theme.plank }
        Drum { at: "0,-0.3,0"; radius: 0.84; height: 0.16; sides: 10; color: Theme.iron }
        Drum { at: "0,0.46,0"; radius: 0.76; height: 0.08; sides: 10; color: Theme.water }
    }
    Kind {
        product: "Log"
        Drum { at: "-1.3,0,0"; tilt: "0,0,-90"; radius: 0.6; height: 2.6; sides: 9; color: Theme.beam }
        Drum { at: "-1.34,0,0"; tilt: "0,0,-90"; radius: 0.44; height: 2.68; sides: 9; color: Theme.path }
    }
    Kind {
        product: "Plank"
        Box { at: "0,-0.5,0"; size: "2.6,0.3,0.9"; color: Theme.plank }
        Box { at: "0,-0.15,0.1"; turn: 8; size: "2.6,0.3,0.9"; color: Qt.lighter(Theme.plank, 1.15) }
        Box { at: "0,0.2,0"; turn: -6; size: "2.6,0.3,0.9"; color: Theme.plank }
    }
    Kind {
        product: "Iron"
        Box { at: "0,-0.5,-0.45"; size: "1.7,0.6,0.8"; taper: 0.8; color: Theme.iron }
        Box { at: "0,-0.5,0.45"; size: "1.7,0.6,0.8"; taper: 0.8; color: Theme.iron }
        Box { at: "0,0.1,0"; size: "1.7,0.6,0.8"; taper: 0.8; color: Qt.lighter(Theme.iron, 1.2) }
    }
    Kind {
        product: "Tools"
        Drum { at: "0,-1,0"; radius: 0.2; height: 2; sides: 7; color: Theme.plank }
        Box { at: "0,0.6,0"; size: "1.7,0.7,0.7"; color: Theme.iron }
    }
    Kind { product: "Wine"; Barrel { at: "0,-0.9,0"; scale: 1.5 } }
    Kind {
        product: "Fish"
        Ball { size: "2,0.9,0.6"; sides: 10; color: Theme.roofs[2] }
        Drum { at: "-1.5,0,0"; tilt: "0,0,-90"; radius: 0.55; top: 0; height: 0.8; sides: 4; color: Theme.roofs[2] }
        Ball { at: "0.65,0.12,0.2"; size: "0.2,0.2,0.2"; sides: 6; color: Theme.panel }
    }
    Kind {
        product: "Drunks"
        Drum { at: "0,-0.9,0"; radius: 0.7; height: 1.4; sides: 10; color: Theme.money }
        Drum { at: "0,0.5,0"; radius: 0.78; height: 0.35; sides: 10; color: Theme.panel }
        Box { at: "0.9,-0.6,0"; size: "0.3,0.9,0.25"; color: Theme.money }
    }
    Kind {
        product: "Luck"
        Repeated {
            count: 4; turnStep: 90
            Ball { at: "0.55,0,0.55"; size: "1.05,0.3,1.05"; sides: 9; color: Theme.yes }
        }
        Drum { at: "0,-1.1,0"; radius: 0.12; height: 1.1; sides: 6; color: Qt.darker(Theme.yes, 1.3) }
    }
    Kind {
        product: "Potions"
        Ball { at: "0,-0.3,0"; size: "1.6,1.5,1.6"; sides: 10; color: Theme.diamonds }
        Drum { at: "0,0.3,0"; radius: 0.3; height: 0.6; sides: 8; color: Qt.lighter(Theme.diamonds, 1.3) }
        Drum { at: "0,0.9,0"; radius: 0.36; height: 0.25; sides: 8; color: Theme.plank }
    }
    Kind {
        product: "Whool"
        Ball { size: "1.5,1.3,1.4"; sides: 9; color: Theme.panel }
        Ball { at: "-0.6,-0.2,0.3"; size: "1,0.9,1"; sides: 8; color: Theme.panel }
        Ball { at: "0.6,-0.1,-0.2"; size: "1,1,1"; sides: 8; color: Theme.inset }
    }
    Kind {
        product: "Health"
        Ball { at: "0,0,0"; size: "1.6,1.5,1.6"; sides: 10; color: Theme.warning }
        Drum { at: "0,0.65,0"; radius: 0.08; height: 0.5; sides: 5; color: Theme.beam }
        Ball { at: "0.35,0.95,0"; size: "0.7,0.15,0.35"; sides: 7; color: Theme.yes }
    }
    Kind {
        product: "Clothes"
        Box { at: "0,-0.9,0"; size: "1.2,1.6,0.5"; color: Theme.roofs[4] }
        Box { at: "-0.85,0,0"; tilt: "0,0,35"; size: "0.5,0.9,0.45"; color: Theme.roofs[4] }
        Box { at: "0.85,0,0"; tilt: "0,0,-35"; size: "0.5,0.9,0.45"; color: Theme.roofs[4] }
    }
}
