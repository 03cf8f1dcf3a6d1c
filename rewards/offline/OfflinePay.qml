import QtQuick
import Fernhallow

/// Pays the open town what it earned meanwhile. After a short absence no popup tells of it: coins and glory fly to
/// their displays.
Item {
    AddOfflineTimeRessources { onPaid: { coins.spawn(10); glory.spawn(10); } }
    UIParticleSpawner {
        id: coins

        animationTemplate: UIParticleAnimationTemplate { particle: "money"; endPosition: ScreenPositionKey.TownMoneyAmountIcon }
    }
    UIParticleSpawner {
        id: glory

        animationTemplate: UIParticleAnimationTemplate { particle: "glory"; endPosition: ScreenPositionKey.TownGloryIcon }
    }
}
