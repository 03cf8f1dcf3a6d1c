import QtQuick
import Fernhallow

/// The round picture of a player, by the picture key of an alias. An unknown key shows a silhouette.
Icon {
    property alias imageKey: picture.imageKey

    size: 64
    source: String(picture.sprite) || "../../content/portraits/unknown.svg"

    PortraitSource { id: picture }
}
