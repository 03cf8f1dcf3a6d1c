import QtQuick.Layouts
import Fernhallow

/// One of the buttons at the foot of a popup, all of one width.
ActionButton {
    Layout.fillWidth: true
    Layout.preferredWidth: 1
}
