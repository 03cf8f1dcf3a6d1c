import QtQuick
import Fernhallow

/// One kind of reward, with its number when there is more than one.
Row {
    id: tag

    required property string type
    required property real amount
    property real size: 40

    readonly property string icon: ({
        Diamonds: "diamond", BuildingMaterial: "material", EventfulDays: "spark", TownTimeWarp: "hourglass",
        RegionTimeWarp: "time", RetrainWorkers: "worker", AdditionalBossTownHours: "time",
        ProducerCardFragment: "blueprint", PremiumTime: "crown"
    })[type] ?? "gift"

    spacing: 2

    Icon { name: tag.icon; size: tag.size }
    BodyText {
        height: tag.size
        visible: tag.amount > 1
        text: tag.amount
        strong: true
    }
}
