import QtQuick
import Fernhallow

/// The sea around the kingdom. It is greener when the camera looks at the islands.
Solid {
    property alias shallowsBelow: depth.yChangeThreshold

    y: -0.2
    castsShadows: false
    paint: depth.island ? "#d9fff4" : "#ffffff"
    parts: [
        Slab { points: [-450, -450, 450, -450, 450, 450, -450, 450]; color: Theme.water },
        Scattered {
            at: "0,0.015,0"; area: "440,440"; count: 210; seed: 1; shade: 0.02
            Slab { points: [-9, -3, 0, -6, 9, -4, 7, 3, -2, 6, -10, 4]; color: Theme.waves[0] }
        },
        Scattered {
            at: "0,0.03,0"; area: "440,440"; count: 140; seed: 2; shade: 0.02
            Slab { points: [-6, -3, 2, -5, 8, 0, 3, 4, -6, 4]; color: Theme.waves[1] }
        }
    ]

    Behavior on paint { ColorAnimation { duration: 1200 } }

    ChangeWaterColorByCamPosition { id: depth }
}
