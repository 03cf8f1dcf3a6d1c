import QtQuick
import Fernhallow
import Fernhallow.Devtools

/// Pickers of texts, pictures and colours. All but the last remember what was chosen.
DevPage {
    title: "Wheels"

    component WheelStringPicker: WheelControl {
        property string key

        width: wheels.cellWidth
        initialValue: memory.chosen[key]
        onChosen: value => memory.choose(key, value)
    }
    component WheelImagePicker: WheelStringPicker {
        delegate: Component { Item { PlayerPortrait { anchors.centerIn: parent; imageKey: value; size: 46 } } }
    }
    component WheelColorPicker: WheelControl {
        width: wheels.cellWidth
        delegate: Component { Item { Rectangle { anchors { fill: parent; margins: 8 } radius: 8; color: value } } }
    }

    WheelDebug { id: memory }

    Row {
        spacing: Theme.gap

        PlayerPortrait { imageKey: images.selectedValue ?? ""; size: 64 }
        BodyText { height: 64; text: names.selectedValue + " " + surnames.selectedValue; strong: true }
    }
    DevGrid {
        id: wheels

        WheelStringPicker {
            id: names

            key: "NAME"
            values: ["Alder", "Bryony", "Clover", "Dunstan", "Elsa", "Fenn", "Gorse", "Hazel", "Ivo"]
        }
        WheelStringPicker { id: surnames; key: "SURNAME"; values: ["Barley", "Millbrook", "Oatcake", "Thatch"] }
        WheelImagePicker { id: images; key: "IMAGENAME"; values: memory.portraits }
        WheelColorPicker { values: [Theme.money, Theme.workers, Theme.diamonds, Theme.yes, Theme.warning] }
    }
    DevButton {
        text: "RandomizeUser"
        onClicked: [names, surnames, images].forEach(wheel => wheel.scrollTo(Math.floor(Math.random() * wheel.values.length)))
    }
}
