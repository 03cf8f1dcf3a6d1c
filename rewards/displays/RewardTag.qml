import QtQuick
import Fernhallow

/// One kind of reward, with its number when there is more than one.
Row {
    id: tag

    /// A RewardDisplay.
    required property var reward
    property real size: 40
    /// The opacity of its picture.
    property real strength: 1

    spacing: 8

    RewardIcon { reward: tag.reward; size: tag.size; opacity: tag.strength }
    BodyText { height: tag.size; visible: text; text: tag.reward.amount; strong: true }
}
