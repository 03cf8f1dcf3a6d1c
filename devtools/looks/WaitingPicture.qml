import QtQuick
import Fernhallow

/// The country in which the stories of the waiting screens happen. It is square, and its story stands above the middle,
/// where neither a tall nor a wide window covers it with words. Each story is a look of its own, which names the
/// command that makes its picture.
World {
    id: picture

    /// What the story adds to the ground and to what stands on it.
    property alias ways: land.parts
    property alias parts: things.parts
    property int seed: 1

    width: 1440
    height: 1440
    multisampled: true
    distance: 44
    slant: 36
    target: "0,0,0.8"

    Ground {
        id: land

        width: 300
        depth: 260
        seed: picture.seed
        parts: [
            Meadow { at: "-16,0,-5"; width: 20; depth: 7; tufts: 14; flowers: 12; seed: picture.seed },
            Meadow { at: "16,0,-5"; width: 20; depth: 7; tufts: 14; flowers: 12; seed: picture.seed + 1 },
            Meadow { at: "-15,0,13"; width: 18; depth: 12; tufts: 24; flowers: 24; seed: picture.seed + 2 },
            Meadow { at: "15,0,13"; width: 18; depth: 12; tufts: 24; flowers: 24; seed: picture.seed + 3 }
        ]
    }
    Solid {
        id: things

        parts: [
            Tree { at: "-15,0,-7"; tone: picture.seed % 3 }, Tree { at: "15,0,-6"; tone: (picture.seed + 1) % 3; scale: 0.9 },
            Tree { at: "-16,0,11"; tone: (picture.seed + 1) % 3; scale: 0.9 }, Tree { at: "16,0,12"; tone: (picture.seed + 2) % 3 },
            Bush { at: "-8.4,0,9.4" }, Bush { at: "8.6,0,10.6"; scale: 0.8 }, Rock { at: "-7,0,13.4"; scale: 0.7 },
            Wood { at: "-34,0,-37"; width: 52; depth: 22; pines: 50; trees: 5; seed: picture.seed + 2 },
            Wood { at: "24,0,-40"; width: 60; depth: 24; pines: 62; trees: 5; seed: picture.seed + 4 },
            Wood { at: "0,0,-64"; width: 130; depth: 26; pines: 120; trees: 0; seed: picture.seed + 6 }
        ]
    }
}
