import QtQuick
import Fernhallow
import Fernhallow.Devtools

/// The list of the developer's pages, behind a button at the window's left edge. A new page is one row of `pages`;
/// most are a `DevPage`. Each has the game's services. A page of fields and buttons needs no look: it is a `Tester`.
Item {
    id: tools

    readonly property var pages: [
        { title: "Cheats", look: "CheatsPage.qml" },
        { title: "News and promotion", look: "PromotionPage.qml" },
        { title: "Adverts", look: "AdvertsPage.qml" },
        { title: "Wonder seasons", look: "WonderSeasonAdminPage.qml" },
        { title: "Scenes", look: "ScenesPage.qml" },
        { title: "Loading screens", look: "LoadingPage.qml" },
        { title: "Terminal", look: "TerminalPage.qml" },
        { title: "Wheels", look: "WheelsPage.qml" },
        { title: "Sample ranking", look: "RankingSamplePage.qml" },
        { title: "Materials", look: "MaterialsPage.qml" },
        { title: "Particles", look: "ParticlesPage.qml" },
        { title: "Keyboard camera", look: "KeyboardCameraPage.qml" },
        { title: "Widgets", look: "WidgetSheet.qml" },
        { title: "Paged list", look: "PagedListPage.qml" },
        { title: "Buildings", look: "BuildingSheet.qml" },
        { title: "Wonder", look: "WonderSheet.qml" },
        { title: "Props", look: "SolidSheet.qml" },
        { title: "Map tokens", look: "TokenSheet.qml" },
    ]
    property bool listed: false
    /// The row of the open page, or null.
    property var page: null

    anchors.fill: parent

    component Cover: Rectangle {
        id: cover

        signal closed

        color: Theme.panel

        BackActionRegistrar { onBack: cover.closed() }
        PressArea { anchors.fill: parent; takesWheel: true }
        InterfaceCanvas {
            z: 1

            CircleButton {
                anchors { right: parent.right; top: parent.top; margins: 16 }
                icon: "close"
                onClicked: cover.closed()
            }
        }
    }
    component Rows: DevGrid {
        id: grid

        property var rows

        Repeater {
            model: grid.rows
            DevButton {
                required property var modelData

                width: grid.cellWidth
                text: modelData.title
                onClicked: tools.page = modelData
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
        visible: !tools.page
        sourceComponent: Cover {
            onClosed: tools.listed = false

            DevPage {
                title: "Developer's pages"

                Rows { rows: tools.pages }
                DevNote { text: "Backend" }
                Rows { rows: TesterList.backend.map(title => ({ title })) }
                DevNote { text: "Samples" }
                Rows { rows: TesterList.samples.map(title => ({ title })) }
            }
        }
    }
    Loader {
        anchors.fill: parent
        active: !!tools.page
        sourceComponent: Cover {
            onClosed: tools.page = null

            Loader { anchors.fill: parent; source: tools.page?.look ? Looks.urlOf(tools.page.look) : "" }
            Loader {
                anchors.fill: parent
                active: !!tools.page && !tools.page.look
                sourceComponent: TesterPage { title: tools.page?.title ?? "" }
            }
        }
    }
}
