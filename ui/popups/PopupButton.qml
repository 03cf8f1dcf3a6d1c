import QtQuick.Layouts
import Fernhallow

/// One of the buttons at the foot of a popup, all of one size.
ActionButton {
    Layout.fillWidth: true
    Layout.fillHeight: true
    Layout.preferredWidth: 1
}
