import QtQuick
import Fernhallow

/// The list of the developer's pages, behind a button at the window's left edge. A new page is one row of `pages`.
Item {
    id: tools

    readonly property var pages: [
        { title: "Widgets", look: "WidgetSheet.qml" },
        { title: "Buildings", look: "BuildingSheet.qml" },
        { title: "Props", look: "SolidSheet.qml" },
        { title: "Map tokens", look: "TokenSheet.qml" },
    ]
    property bool listed: false
    /// The bare name of the look that is open.
    property string page

    anchors.fill: parent

    component Cover: Rectangle {
        id: cover

        signal closed

        color: Theme.panel

        BackActionRegistrar { onBack: cover.closed() }
        MouseArea { anchors.fill: parent; hoverEnabled: true; onWheel: wheel => wheel.accepted = true }
        CircleButton {
            anchors { right: parent.right; top: parent.top; margins: Theme.gap }
            z: 1
            icon: "close"
            onClicked: cover.closed()
        }
    }

    CircleButton {
        anchors { left: parent.left; verticalCenter: parent.verticalCenter; margins: Theme.gap }
        icon: "search"
        onClicked: tools.listed = true
    }
    Loader {
        anchors.fill: parent
        active: tools.listed
        sourceComponent: Cover {
            onClosed: tools.listed = false

            TitleText { x: Theme.margin; y: Theme.margin; text: "Developer's pages" }
            Flickable {
                anchors { fill: parent; margins: Theme.margin; topMargin: 84 }
                contentHeight: rows.height
                clip: true

                Flow {
                    id: rows

                    width: parent.width
                    spacing: Theme.gap

                    Repeater {
                        model: tools.pages
                        ActionButton {
                            required property var modelData

                            width: 230
                            text: modelData.title
                            onClicked: tools.page = modelData.look
                        }
                    }
                }
            }
        }
    }
    Loader {
        anchors.fill: parent
        active: tools.page !== ""
        sourceComponent: Cover {
            onClosed: tools.page = ""

            Loader { anchors.fill: parent; source: tools.page ? Looks.urlOf(tools.page) : "" }
        }
    }
}
