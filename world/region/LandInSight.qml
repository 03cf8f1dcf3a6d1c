import QtQuick
import QtQuick3D
import Fernhallow

/// The tip of an island that looks out of the clouds.
Node {
    Solid {
        parts: [
            Isle { points: [-9, -2, -5, -6, 3, -6.5, 9, -2, 8, 4, 1, 6.5, -7, 4] },
            Palm { at: "-4,0,-2"; scale: 0.85 },
            Palm { at: "-1.5,0,-3.6"; scale: 0.7; turn: 130 },
            Palm { at: "4.6,0,-2.4"; scale: 0.8; turn: 220 },
            Rock { at: "6,0,1.6"; scale: 0.9 },
            Parasol { at: "1,0,0.6"; scale: 0.8 }
        ]
    }
    Collider { size: "20,8,16" }
    IslandTeaser {}
}
