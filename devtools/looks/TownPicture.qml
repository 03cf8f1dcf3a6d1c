import QtQuick
import Fernhallow

/// A town by itself, for people to look at.
World {
    id: picture

    property alias layout: town.layout
    property alias level: town.level
    property alias visualsLevel: town.visualsLevel

    TownScene { id: town }
}
