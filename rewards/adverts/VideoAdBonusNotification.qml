import QtQuick
import Fernhallow

/// Counts the production bonus down, or invites the player to get it.
NotificationPanel {
    id: panel

    icon: "double"
    text: timer.running ? timer.timeLeft : invitation.text
    held: timer.ending
    calls: !timer.running && timer.usesLeft > 0

    ProductionBonusTimer { id: timer; onExtended: panel.show() }
    Localized { id: invitation; key: "notification.productionBonus"; parameters: [timer.factor] }
}
