import QtQuick
import Fernhallow

/// The text that tells when a gate opens.
BodyText {
    property alias gate: goal.type

    text: !goal.townKey ? "" : goal.level ? reach.text : found.text
    font.pixelSize: Theme.smallText
    color: Theme.softText

    GateGoal { id: goal }
    Localized { id: town; key: goal.townKey }
    Localized { id: reach; key: "lock.townLevel"; parameters: [town.text, goal.level] }
    Localized { id: found; key: "lock.town"; parameters: [town.text] }
}
