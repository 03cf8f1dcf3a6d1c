import QtQuick
import Fernhallow

/// The status screens of the start, which are shown above the title when it takes long or fails.
Item {
    anchors.fill: parent
    z: 3

    InitializationService { id: start }

    TranslationStatus { id: texts }
    TimeSyncStatus { id: clock }

    InterfaceCanvas {
        TryAgainView {
            shown: texts.inMaintenance
            onTryAgain: texts.retry()
        }
        ServerAwayView {
            shown: start.serverTrouble !== ""
            server: start.sharedServer
            trouble: start.serverTrouble
            onPlayOwnKingdom: start.playOwnKingdom()
        }
        LoadingConfigView {
            shown: start.status === StartStatus.LoadingConfig && !texts.inMaintenance && start.serverTrouble === ""
            versionText: start.versionText
        }
        SyncTimeView { waiting: clock.syncing }
        TryAgainView {
            shown: start.status === StartStatus.TryAgain && start.serverTrouble === ""
            unwritableFolder: start.unwritableFolder
            onTryAgain: start.tryAgain()
        }
        PleaseUpgradeView {
            inStore: start.inStore
            shown: start.status === StartStatus.PleaseUpgrade
            onUpgrade: start.upgrade()
        }
        WrongCredentialsView {
            readonly property var reasons: ({
                [StartStatus.WrongCredentials]: "status.wrongCredentials",
                [StartStatus.UnreadableSave]: "status.unreadableSave",
                [StartStatus.ClosedKingdom]: "status.closedKingdom"
            })

            shown: start.status in reasons
            status: reasons[start.status] ?? "status.wrongCredentials"
            canTryAgain: start.status === StartStatus.ClosedKingdom
            wayBack: road.text
            busy: start.busy
            onTryAgain: start.tryAgain()
            onNewAccount: start.createNewAccount()
            onCloseApp: start.quitGame()
        }
        UserCredentials { id: user }
        Localized { id: road; key: "account.wayBack"; parameters: [user.userId, user.pin] }
        AccountOfferLook {}
        ConnectionOverlay {
            offersOwnKingdom: start.sharedServer !== ""
            onPlayOwnKingdom: start.playOwnKingdom()
        }
    }

    // During the start the back key ends the game.
    Shortcut {
        sequences: ["Escape", "Back"]
        enabled: start.status !== StartStatus.LoadingConfig || texts.inMaintenance || start.serverTrouble !== ""
        onActivated: start.quitGame()
    }
}
