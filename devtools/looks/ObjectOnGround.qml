import QtQuick
import QtQuick3D
import Fernhallow

/// One object of the world by itself, for people to look at.
World {
    id: sheet

    property string look
    /// In place of a look, a part that has no model of its own.
    property SolidPart part

    distance: part ? 20 : 40

    // A town and the map have a plan, and a ground of their own in the same plane.
    Ground { visible: !object.item?.plan }
    Loader3D { id: object; source: sheet.look ? Looks.urlOf(sheet.look) : "" }
    Solid { geometry: SolidGeometry { part: sheet.part; compact: true } }
}
