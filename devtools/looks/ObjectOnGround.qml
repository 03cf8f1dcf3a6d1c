import QtQuick
import QtQuick3D
import Fernhallow

/// One thing of the world by itself, for the eye.
World {
    id: sheet

    required property string look

    distance: 40

    Ground {}
    Loader3D { source: Looks.urlOf(sheet.look) }
}
