import QtQuick
import Fernhallow

/// The picture of one part of a reward: its icon, or the portraits that it unlocks.
Icon {
    id: picture

    /// A RewardDisplay.
    required property var reward

    name: portraits.active ? "" : reward.icon

    Loader {
        id: portraits

        active: picture.reward.portraits.length > 0
        sourceComponent: ProfileImageRewardDisplay { ids: picture.reward.portraits; size: picture.size }
    }
}
