import QtQuick
import Fernhallow

/// A building space that cannot be reached yet: stones, bushes, and high grass.
Solid {
    id: space

    property int seed: 1

    parts: [
        Slab {
            at: "0,0.1,0"; turn: space.seed * 50
            points: [-7, -4, -1, -6, 6, -4.5, 7.5, 1, 4, 5.5, -3, 5, -7.5, 2]; color: Theme.patches[space.seed % 2]
        },
        Meadow { width: 13; depth: 9; tufts: 26; flowers: 9; seed: space.seed },
        Scattered {
            area: "11,7"; count: 5; seed: space.seed
            Bush { tone: space.seed % 2 }
        },
        Scattered {
            area: "12,8"; count: 4; seed: space.seed + 7
            Rock {}
        },
        // A stump, and the pole of an old sign
        Drum { at: "2.2,0,1.6"; radius: 0.7; top: 0.55; height: 0.8; sides: 8; color: Theme.beam },
        Drum { at: "2.2,0.8,1.6"; radius: 0.5; height: 0.05; sides: 8; color: Theme.plank },
        Drum { at: "-2.6,0,1.9"; tilt: "0,0,14"; radius: 0.16; height: 2.6; sides: 6; color: Theme.beam },
        Box { at: "-3,1.7,2"; tilt: "0,0,26"; size: "2,0.7,0.16"; bevel: 0.05; color: Theme.plank }
    ]
}
