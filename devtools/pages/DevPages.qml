import QtQuick
import Fernhallow
import Fernhallow.Devtools

/// The list of the developer's pages, behind a button at the window's left edge. A new page is one row of `pages`;
/// most are a `DevPage`. Each has the game's services.
Item {
    id: tools

    readonly property var pages: [
        { title: "Cheats", look: "CheatsPage.qml" },
        { title: "Adverts", look: "AdvertsPage.qml" },
        { title: "Wonder seasons", look: "WonderSeasonAdminPage.qml" },
        { title: "Widgets", look: "WidgetSheet.qml" },
        { title: "Paged list", look: "PagedListPage.qml" },
        { title: "Buildings", look: "BuildingSheet.qml" },
        { title: "Wonder", look: "WonderSheet.qml" },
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
        InterfaceCanvas {
            z: 1

            CircleButton {
                anchors { right: parent.right; top: parent.top; margins: 16 }
                icon: "close"
                onClicked: cover.closed()
            }
        }
    }

    InterfaceCanvas {
        visible: !tools.listed

        CircleButton {
            anchors.verticalCenter: parent.verticalCenter
            x: -14
            width: 40
            height: 40
            icon: "search"
            onClicked: tools.listed = true
        }
    }
    CheatPanelLook {}
    Loader {
        anchors.fill: parent
        active: tools.listed
        visible: tools.page === ""
        sourceComponent: Cover {
            onClosed: tools.listed = false

            DevPage {
                title: "Developer's pages"

                Grid {
                    id: grid

                    width: parent.width
                    columns: Math.max(1, Math.floor(width / 220))
                    spacing: 8

                    Repeater {
                        model: tools.pages
                        DevButton {
                            required property var modelData

                            width: (grid.width + grid.spacing) / grid.columns - grid.spacing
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
