import QtQuick
import Fernhallow

/// The interface over the map of the kingdom.
Item {
    id: hud

    anchors.fill: parent

    MusicPlayer {}
    InterfaceCanvas {
        id: canvas

        readonly property real margin: landscape ? 18 : 16

        Item { anchors.fill: parent; MapLabelLayer {} }
        Row {
            x: canvas.margin + 6
            y: 18
            spacing: 16

            StockPill { stock: CurrencyDisplay.Diamonds; icon: "diamond"; position: ScreenPositionKey.TownDiamondsAmountIcon }
            StockPill {
                stock: CurrencyDisplay.BuildingMaterial
                icon: "material"
                position: ScreenPositionKey.BuildingMaterialIcon
            }
        }
        LastTownButton {
            x: settings.x
            y: settings.y + settings.height + 14
        }
        CircleButton {
            id: settings

            x: canvas.width - width - canvas.margin
            y: 15
            icon: "gear"
            onClicked: menu.openSettings()

            SettingsControl { id: menu }
        }
    }
}
