import QtQuick
import Fernhallow

/// The counters to which rewards fly: the stocks of the kingdom, and a bag for items.
Row {
    id: counters

    /// The item at which the flights begin.
    property Item origin

    /// Emitted when the flight of the last part of a reward has started.
    signal played

    function receive(place, rewards) {
        origin = place
        player.playParticleEffects(rewards)
    }

    spacing: 16

    Repeater {
        id: stocks

        model: [{ stock: CurrencyDisplay.Diamonds, icon: "diamond" }, { stock: CurrencyDisplay.BuildingMaterial, icon: "material" }]

        Pill {
            id: pill

            required property var modelData

            width: 118
            icon: modelData.icon
            text: display.amount

            CurrencyDisplay { id: display; stock: pill.modelData.stock; onBlink: hop.restart() }
            Bounce { id: hop; target: pill }
        }
    }
    Icon { id: bag; name: "bag"; size: 40; anchors.verticalCenter: parent.verticalCenter }

    readonly property Item diamonds: stocks.count ? stocks.itemAt(0) : null
    readonly property Item material: stocks.count > 1 ? stocks.itemAt(1) : null

    RewardParticleAnimationPlayer {
        id: player

        onLeaves: reward => {
            const target = reward.type === RewardType.Diamonds ? diamonds : reward.type === RewardType.BuildingMaterial ? material : bag
            particle.particle = reward.icon
            flight.spawnBetween(counters.origin ?? counters, target, Math.min(10, reward.count))
        }
        onPlayed: counters.played()
    }
    UIParticleSpawner {
        id: flight

        type: UIParticleType.MenuParticle
        animationTemplate: UIParticleAnimationTemplate { id: particle; particleLifetime: 0.3 }
    }
}
