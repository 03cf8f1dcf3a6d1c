import QtQuick
import Fernhallow

/// Pays the open town its earnings during the absence. After a short one there is no popup, only coins and glory that
/// fly to their displays.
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
