import QtQuick
import Fernhallow

/// A line about one input: the delivered share, and advice on how to get more from the supplier.
Flow {
    id: line

    /// A ProductNeed. None for a moment when the list gets shorter.
    required property var need

    spacing: 2

    Localized { id: product; key: line.need?.productKey ?? "" }
    Localized { id: supplier; key: line.need?.supplierKey ?? "" }
    Localized { id: amount; key: "producer.needs"; parameters: [product.text, line.need?.arriving ?? "", line.need?.needed ?? ""] }
    Localized { id: advice; key: line.need?.adviceKey ?? ""; parameters: [supplier.text] }

    Row {
        spacing: 6
        rightPadding: 8

        Icon { name: line.need?.icon ?? ""; size: 26 }
        BodyText { height: 26; text: amount.text; font.pixelSize: 17; strong: true; color: Theme.supply[line.need?.quality ?? 0] }
    }
    BodyText { height: 26; text: advice.text; font.pixelSize: 17; color: Theme.softText }
}
