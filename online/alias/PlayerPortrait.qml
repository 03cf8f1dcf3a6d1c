import QtQuick
import Fernhallow

/// The round picture of a player, by the picture key of an alias: one of the game's portraits, or a picture from the
/// web. An unknown key shows a silhouette, and so does a download until it has succeeded.
Icon {
    id: portrait

    property alias imageKey: picture.imageKey
    /// The rows of a list share one, so that their pictures are downloaded one at a time.
    property AsyncTextureLoader loader

    size: 64
    source: String(picture.sprite) || String(web.item?.source ?? "") || Qt.resolvedUrl("../../content/portraits/unknown.svg")

    PortraitSource { id: picture }
    Loader {
        id: web

        anchors.centerIn: parent
        active: picture.imageKey.startsWith("http")
        sourceComponent: Item {
            readonly property alias source: download.source

            AsyncTextureLoader { id: ownLoader }
            WebPicture { id: download; loader: portrait.loader ?? ownLoader; url: picture.imageKey }
            ThreeDots { anchors.centerIn: parent; visible: download.loading; strong: true }
        }
    }
}
