import QtQuick
import Fernhallow

/// The player's VIP level, and the points that the next one takes.
Item {
    readonly property string text: level.text

    implicitWidth: 280
    implicitHeight: 50

    VIPProgress { id: vip }
    Localized { id: level; key: "vip.level"; parameters: [vip.level]; onTextChanged: if (vip.settled) hop.restart() }
    Localized { id: way; key: "vip.diamonds"; parameters: [vip.points, vip.target] }
    Localized { id: highest; key: "vip.maximum" }
    Bounce { id: hop; target: medal }

    Medal { id: medal; width: 50; height: 50; text: vip.level; tint: Theme.money }
    Column {
        anchors { left: medal.right; leftMargin: 8; right: parent.right; verticalCenter: parent.verticalCenter }
        spacing: 2

        BodyText { text: level.text; font.pixelSize: Theme.smallText; strong: true }
        FillBar { width: parent.width; height: 22; value: vip.progress; text: vip.maximumReached ? highest.text : way.text }
    }
}
