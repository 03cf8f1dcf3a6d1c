import QtQuick
import Fernhallow
import Fernhallow.Devtools

DevPage {
    id: page

    component Line: Flow { width: parent.width; spacing: 8; enabled: !admin.sendingRequest }
    component Field: InputField { height: Theme.touch; textSize: 20 }
    component Note: BodyText { width: parent.width; wrapMode: Text.Wrap; font.pixelSize: Theme.smallText }

    title: "Wonder seasons"

    Line {
        WonderSeasonAdminController {
            id: admin

            liveServerURL: live.text
            fileName: file.text
            seasonID: number.text
            seasonStart: first.text
            seasonEnd: last.text
        }
        Field { width: 400; placeholder: "Staging server"; text: admin.devServerURL; onTextChanged: admin.devServerURL = text }
        DevButton { text: "List staging"; onClicked: admin.getAllDevSeasons() }
        ChoiceTab { text: "Push to staging"; chosen: admin.sendToDev; onClicked: admin.sendToDev = !chosen }
    }
    Line {
        Field { id: live; width: 400; placeholder: "Live server" }
        DevButton { text: "List live"; onClicked: admin.getAllLiveSeasons() }
        ChoiceTab { text: "Push to live"; chosen: admin.sendToLive; onClicked: admin.sendToLive = !chosen }
    }
    Line {
        Field { id: file; width: 400; placeholder: "File in the data folder"; text: "season.json" }
        DevButton { text: "Write template"; onClicked: admin.serializeConfig() }
        DevButton { text: "Load"; onClicked: admin.loadConfig() }
        Note { visible: text; text: admin.loadedConfig }
    }
    Line {
        Field { id: number; width: 130; numeric: true; placeholder: "ID" }
        Field { id: first; width: 220; placeholder: "First day" }
        Field { id: last; width: 220; placeholder: "Last day" }
        DevButton { text: "Push season"; onClicked: admin.pushSeasonData() }
        Note { text: "In UTC: " + admin.universalStart + " to " + admin.universalEnd }
    }
    Repeater {
        model: admin.results

        Rectangle {
            required property var modelData

            width: parent.width
            height: result.height + 16
            radius: 8
            color: Qt.darker(Theme.text, 1.8)

            Note {
                id: result

                anchors.centerIn: parent
                width: parent.width - 24
                text: parent.modelData.text
                color: parent.modelData.failed ? Qt.rgba(1, 0.4, 0.4) : Qt.rgba(0.4, 1, 0.4)
                strong: true
            }
        }
    }
    Repeater {
        model: admin.seasons

        Note {
            required property var modelData

            text: [modelData.id, modelData.start + " to " + modelData.end, modelData.running ? "running" : "not running", modelData.config].join("  |  ")
            strong: modelData.running
        }
    }
}
