import QtQuick
import QtQuick3D
import Fernhallow

/// One object of the world by itself, for people to look at.
World {
    id: sheet

    required property string look

    distance: 40

    Ground {}
    Loader3D { source: Looks.urlOf(sheet.look) }
}
