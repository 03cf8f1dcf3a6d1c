import QtQuick
import QtQuick3D
import Fernhallow

/// Buildings with their looks side by side, for people to look at.
World {
    id: sheet

    property var looks: ["Farm", "Mill", "Woodcutter", "Sawmill", "Bakery", "Church", "Tavern",
        "WellYard", "Fisher", "Alchemist", "Medic", "Mine", "Smith", "Inventor", "Casino",
        "SheepYard", "Bank", "Tailor", "Artist"]
    property int stages: 3
    property int first: 1
    property int columns: 12
    readonly property real rows: looks.length * stages / columns
    property real columnWidth: 25
    property real rowDepth: 23

    distance: 290

    Ground { width: 460; depth: 320 }
    Repeater3D {
        model: sheet.looks.length * sheet.stages
        BuildingPlace {
            required property int index
            readonly property int column: index % sheet.columns
            readonly property int row: Math.floor(index / sheet.columns)

            modelData: ({
                look: sheet.looks[Math.floor(index / sheet.stages)],
                place: [
                    (column - (sheet.columns - 1) / 2) * sheet.columnWidth, (row + 0.5 - sheet.rows / 2) * sheet.rowDepth, -8
                ]
            })
            visualsLevel: index % sheet.stages + sheet.first
            buildable: index % 2 === 0
        }
    }
}
