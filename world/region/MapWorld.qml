import QtQuick
import Fernhallow

/// The view of the kingdom's map, whose regions reach farther than a town.
World {
    shadowLimit: Qt.rect(-150, -130, 300, 360)
}
