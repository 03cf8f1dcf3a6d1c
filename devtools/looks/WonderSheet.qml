import QtQuick
import Fernhallow

/// The wonder at every grade, for people to look at.
Grid {
    id: sheet

    property var grades: [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10]

    anchors.fill: parent
    columns: Math.ceil(Math.sqrt(grades.length))

    Repeater {
        model: sheet.grades

        WonderScene {
            required property int modelData

            width: sheet.width / sheet.columns
            height: sheet.height / Math.ceil(sheet.grades.length / sheet.columns)
            grade: modelData
        }
    }
}
