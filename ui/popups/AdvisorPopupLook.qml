import QtQuick
import Fernhallow

PopupFrame {
    id: frame

    readonly property var signs: ({
        ChooseAliasChat: "chat", KingdomLevelDescription: "crown", KingdomViewLocked: "lock", NotEnoughBuldingMaterial: "material",
        NotEnoughWorkersForRetraining: "worker", IncreaseVIPLevelForMoreUses: "star",
        NotEnoughProductionForTimeWarp: "warp", NotEnoughWorkersForDistribution: "worker",
        NotEnoughMoneyForMultiBuild: "money", UseInTownHall: "tower", DragonIslandTeaser: "map",
        IslandSettingTeaser: "map", NoManagerInDragonBossTown: "warning",
        NoManagerInTropicalSettingBossTown: "warning", CredentialsWrong: "lock", ChooseAlias: "pencil"
    })

    popup: AdvisorPopupViewModel { id: advisor }
    casual: true
    icon: signs[advisor.advice] ?? ""
    title: heading.text

    Localized { id: heading; key: "popup." + advisor.advice + ".title" }
    Localized { id: message; key: "popup." + advisor.advice + ".text" }

    PopupText { text: message.text }
    LockText {
        anchors.horizontalCenter: parent.horizontalCenter
        visible: advisor.advice === "KingdomViewLocked"
        gate: UnlockConditionType.KingdomMenuButton
        font.pixelSize: Theme.normalText
        strong: true
    }
}
