import QtQuick
import Fernhallow

/// The wonder, its ranking and its chat, one tab at a time.
ScreenSheet {
    id: screen

    /// Whether the tabs are beside the title; otherwise they are below it.
    readonly property bool wide: width > height

    component Leaf: ChoiceTab {
        id: leaf

        property int kind
        property alias key: words.key

        width: screen.wide ? implicitWidth : (below.width - 2 * leaves.spacing) / 3
        text: words.text
        chosen: tabs.activeView === kind
        onClicked: if (!chosen) tabs.This(kind)

        Localized { id: words }
    }

    view: View { type: ViewKind.WonderView }
    title: heading.text
    widest: 1180
    aside: Item { id: beside; width: screen.wide ? leaves.width : 0; height: leaves.height }

    Item {
        width: parent.width
        height: screen.room

        WonderVisit {}
        Localized { id: heading; key: "wonder.title" }

        Item {
            id: below

            width: parent.width
            height: screen.wide ? 0 : leaves.height + Theme.gap

            Row {
                id: leaves

                parent: screen.wide ? beside : below
                spacing: 8

                Leaf { kind: ViewKind.WonderTab; icon: "wonder"; key: "wonder.tab.wonder" }
                Leaf { kind: ViewKind.RankingTab; icon: "trophy"; key: "wonder.tab.ranking" }
                Leaf { kind: ViewKind.ChatTab; icon: "chat"; key: "wonder.tab.chat"; badge: news.shown ? -1 : 0 }
            }
        }
        SelectedSeason { id: season }
        // The wonder as far as the selected season has built it. It stays while the tabs change around it.
        Loader {
            parent: Array.from(content.visibleChildren).find(tab => tab.picture)?.picture.place ?? below
            anchors.fill: parent
            active: screen.visible
            sourceComponent: WonderScene { grade: season.grade; animated: season.settled }
        }
        Item {
            id: content

            anchors { fill: parent; topMargin: below.height }

            ViewStack { id: tabs; type: ViewStackType.WonderTabStack }
            ViewPresenter { defaultView: ViewKind.WonderTab }
            ChatTabBadge { id: news; viewStack: tabs }
        }
    }
}
