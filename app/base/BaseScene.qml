import QtQuick
import Fernhallow

/// The scene that stays loaded while views of towns and the map change. It lies above these views.
Item {
    id: base

    /// The item for additional looks of an edition, above the screens and below the popups.
    readonly property Item editionPlace: edition

    anchors.fill: parent
    z: 1

    BaseInstaller {}
    BaseHandler { popupPlace: popups; covered: connection.shown || clockView.shown || saveSync.covering || saveSync.takenOver }
    ScreenTimeout {}
    UnlockGate { id: wonderGate; type: UnlockConditionType.Wonder }
    ChatPresence { active: wonderGate.open }
    SaveRecoveryNotice {}
    NewsDisplayer { gate: UnlockConditionType.SideMenu }
    TimeSyncStatus { id: clock }
    KingdomSound { soundOptions: ["HardCurrency"]; clips: ["coin"] }
    KingdomSound { soundOptions: ["Level"]; clips: ["level-up"] }

    Item {
        anchors.fill: parent
        // The tutorial waits while something covers it, and during the animation of a new town level.
        enabled: !celebration.running && !menu.open && stack.activeView === ViewKind.Undefined && !popups.visibleChildren.length && !curtain.down

        TutorialPlace { onTownGrown: celebration.restart() }
        Timer { id: celebration; interval: 1300 }
    }
    SideMenuLook { id: menu }
    Item {
        id: screens

        anchors.fill: parent

        ViewStack { id: stack; type: ViewStackType.ScreenStack }
        ViewPresenter { popupPlace: popups }
    }
    Item { id: edition; anchors.fill: parent }
    InterfaceCanvas {
        id: canvas

        Item { id: popups; anchors.fill: parent }
        Item {
            anchors.fill: parent

            UIParticlesAnimationViewModel { type: UIParticleType.MenuParticle }
        }

        LoadingCurtain { id: curtain }
        // The indicator is in the row of the menu's button, between the stocks and the town's level. A phone in
        // landscape has no room for a warning there, so it is shown below the stocks.
        SaveIndicator {
            readonly property bool below: canvas.low && failed

            x: below ? canvas.margin + 68 : canvas.landscape ? Math.max((canvas.width - width) / 2, 514) : canvas.menuCorner.x - width - 8
            y: canvas.menuCorner.y + (below ? 69 : 6)
        }
        SaveSyncOverlay { id: saveSync; anchors.fill: parent }
        SyncTimeView { id: clockView; waiting: clock.syncing || saveSync.waitsForTime }
        ConnectionOverlay { id: connection; playing: true }
    }
}
