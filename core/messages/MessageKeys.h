#pragma once

#include <QObject>

namespace Quillmere {
inline namespace MessageKeys {
Q_NAMESPACE

// The messages between the parts of the game. A message is identified by the name of its value, so each name is unique
// among all enumerations. The comment beside a value lists the arguments of the message.

enum class GeneralEvents {
    GameStarted,
    SceneLoaded,         ///< QString: scene
    SceneLoadingStarted, ///< std::vector<SceneLoadingOperation>
    SceneUnloaded,       ///< QString: scene
    MenuDisplay,         ///< bool: open
    ZoomStarted,         ///< float: new zoom
    KingdomNavigationMenuButtonUnlocked,
    GamePaused,
    GameResumed,
    GameExit,
    CloseMenu,
    NotificationActivated, ///< GameNotification
    PopupCollectButtonTaped,
    PowerUpRolloutOpen, ///< bool: open
    ItemSelected,       ///< InventoryItemType; bool: its popup is open
    PopupCloseButtonTaped,
    ActionEventActive, ///< bool: active
    KingdomLoaded,
    KingdomUnLoaded,
    AppRestart,
};
Q_ENUM_NS(GeneralEvents)

enum class TownEvents {
    TownFinishedBuilding,       ///< TownData: ready to open, not yet built
    TownLevelChanged,           ///< TownData
    TownStartedBuilding,        ///< TownData
    TownLoading,                ///< TownData
    TownLoaded,                 ///< TownData: its buildings may still be missing
    TownUnloading,              ///< TownData
    CurrencySpent,              ///< TownData
    CurrencyEarned,             ///< TownData
    BuildingSelected,           ///< QString: selectable id, empty for none
    MaximizeEfficiencySelected, ///< bool: popup open
    MaximizeEfficiencyUnlocked, ///< bool: unlocked in the open town
    UnlockManagerPopupOpen,     ///< bool: open
};
Q_ENUM_NS(TownEvents)

enum class ProducerEvents {
    ProducerSelectionChange,                  ///< ISelectableObject*, which may be none; TownData
    ProducerOutputLevelChange,                ///< ProducerData
    ProducerWorkerLevelChange,                ///< ProducerData
    ProducerTickFinished,                     ///< ProducerData
    ProducerOutputLevelUpgradePossibleChange, ///< ProducerData
    ProducerTapped,                           ///< ProducerData
    ProducerTapFactorChange,                  ///< ProducerData
    ProducerEfficiency,                       ///< ProducerData
};
Q_ENUM_NS(ProducerEvents)

enum class TutorialEvents {
    TutorialStepFinished, ///< TutorialData
    TutorialPopupClosed,
};
Q_ENUM_NS(TutorialEvents)

enum class UserEvents {
    ProductionBonusExtended, ///< ProductionBonus
};
Q_ENUM_NS(UserEvents)

enum class WonderEvents {
    ChatMessageRecieved,
};
Q_ENUM_NS(WonderEvents)

}
}
