import QtQuick
import Fernhallow

/// A tab that also shows the wonder, beside or above its content.
Item {
    id: tab

    readonly property bool wide: width > height
    readonly property alias season: season
    /// WonderScreen finds the tab's frame by this name, and puts the wonder into it.
    readonly property alias picture: picture
    property alias kind: view.type
    default property alias content: place.data

    anchors.fill: parent

    View { id: view }
    SelectedSeason { id: season }
    WonderPicture {
        id: picture

        season: season
        width: tab.wide ? parent.width * 0.46 : parent.width
        height: tab.wide ? parent.height : Math.round(parent.height * 0.34)
    }
    Item {
        id: place

        x: tab.wide ? picture.width + 20 : 0
        y: tab.wide ? 0 : picture.height + 14
        width: parent.width - x
        height: parent.height - y
    }
}
