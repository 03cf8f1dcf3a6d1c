import QtQuick
import Fernhallow

/// The country around a town on land, as far as the camera sees it.
Solid {
    id: surroundings

    /// The layout of the town.
    required property var plan
    readonly property var country: plan.country ?? { "clearing": [1, 1], "seed": 0, "tone": 0 }

    component Groves: Countryside {
        area: "-230,-125,460x285"
        clearing: Qt.vector2d(surroundings.country.clearing[0], surroundings.country.clearing[1])
        plan: surroundings.plan
    }

    visible: plan.country !== undefined
    castsShadows: false
    // The plants are many and far away, so they have few corners: a cone has the fewest with 7 sides, for with 6 it is no
    // longer shaded as round
    parts: [
        Groves {
            spacing: 8.5; cover: 0.55; seed: surroundings.country.seed
            Drum { at: "0,0.7,0"; radius: 2.5; top: 0; height: 4.6; sides: 7; color: Theme.pines[0] }
            Drum { at: "0,3.2,0"; radius: 1.8; top: 0; height: 4.4; sides: 7; color: Qt.lighter(Theme.pines[0], 1.12) }
        },
        Groves {
            spacing: 11; cover: 0.35; seed: surroundings.country.seed + 1
            Ball { at: "0,1,0"; size: "4.8,5,4.8"; sides: 6; color: Theme.leaves[surroundings.country.tone] }
        }
    ]
}
