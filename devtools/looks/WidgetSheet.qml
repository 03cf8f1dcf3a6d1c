import QtQuick
import Fernhallow

/// Every widget of the game side by side, for people to look at and for tests.
Rectangle {
    color: Theme.ground

    Flow {
        anchors { fill: parent; margins: 20 }
        spacing: 20

        Pill { id: money; icon: "money"; text: "12.5K" }
        Pill { icon: "worker"; text: "38" }
        Pill { icon: "diamond"; text: "240" }
        Pill { icon: "glory"; text: "1.07M" }
        Panel {
            width: 250; height: 50; radius: 25
            Medal { text: "7"; anchors { left: parent.left; leftMargin: -4; verticalCenter: parent.verticalCenter } }
            TitleText { x: 60; y: 3; width: 170; text: "Little Crumbling"; font.pixelSize: 20 }
            FillBar { x: 60; y: 31; width: 170; height: 10; value: 0.6; tint: Theme.yes }
        }
        CircleButton { icon: "menu"; badge: -1 }
        CircleButton { icon: "gear"; badge: 3 }
        CircleButton { icon: "map"; badge: 120 }
        CircleButton { icon: "close"; enabled: false }

        Panel {
            width: 380; height: 396

            Column {
                anchors { fill: parent; margins: Theme.margin }
                spacing: 14

                Row {
                    spacing: 14
                    TitleText { text: "Windmill" }
                    Chip { text: "Level 12"; anchors.verticalCenter: parent.verticalCenter }
                }
                FillBar { width: parent.width; value: 0.64 }
                FillBar { width: parent.width; height: 28; value: 0.3; tint: Theme.workers; text: "3 / 10" }
                Row {
                    spacing: 10
                    FactTile { text: "Per tick"; icon: "money"; value: "84" }
                    FactTile { text: "Flour"; value: "150" }
                    FactTile { text: "Busy"; value: "85%" }
                }
                BodyText {
                    width: parent.width
                    wrapMode: Text.Wrap
                    text: "The mill grinds wheat of the farm to flour for the bakery."
                }
            }
        }
        Column {
            spacing: 16
            ActionButton { text: "Hire"; icon: "worker"; price: "6"; tint: Theme.workers }
            ActionButton { text: "Upgrade"; icon: "money"; price: "1.24K" }
            ActionButton { text: "Upgrade"; icon: "money"; price: "9.6M"; affordable: false }
            ActionButton { text: "Upgrade"; icon: "money"; price: "9.6M"; enabled: false }
        }
        Column {
            spacing: 16
            ActionButton { text: "Collect"; tint: Theme.money; width: 200 }
            ActionButton { text: "Start anew"; tint: Theme.deepWarning; width: 200 }
            ActionButton { text: "Buy"; icon: "diamond"; price: "25"; tint: Theme.diamonds; width: 200 }
            GainText { text: "+84" }
            ToggleSwitch { icon: "music"; text: "Music"; on: true }
            ThreeDots { count: 3 }
        }
        Column {
            spacing: 16
            InputField { placeholder: "PIN"; numeric: true }
            InputField { text: "4711 0815" }
        }
        WheelControl { values: ["Brave", "Sleepy", "Golden", "Clever", "Muddy", "Merry"]; initialValue: "sleepy" }
        WheelControl { values: ["1", "2", "3", "4", "5", "6"]; horizontal: true }
        Panel {
            width: 420; height: 100; radius: 50
            Row {
                anchors.centerIn: parent
                spacing: 10
                ChoiceTab { text: "Shop"; icon: "shop"; chosen: true }
                ChoiceTab { text: "Bag"; icon: "bag"; badge: 2 }
                ChoiceTab { text: "News" }
            }
        }
    }
}
