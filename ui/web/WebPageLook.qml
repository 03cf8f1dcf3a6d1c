import QtQuick
import QtQuick.Window
import QtWebEngine
import Fernhallow

/// A web page over the game. No other look may name this one: loading it loads Qt WebEngine.
Rectangle {
    id: look

    readonly property real topOffset: page.bridged ? 0 : 100
    readonly property real sideOffset: !page.bridged && width > height ? 68 : 0
    /// The view is not scaled with the interface, so that its text stays sharp.
    readonly property real pixelsPerUnit: width ? Window.width / width : 1
    /// A link may have led to another page than the one that was opened.
    property string titleOfPage

    anchors.fill: parent
    color: Theme.chip

    NumberAnimation on opacity { from: 0; to: 1; duration: 400 }

    WebPage { id: page; onScriptWanted: script => view.runJavaScript(script, result => page.scriptFinished(String(result))) }
    BackActionRegistrar { onBack: page.close() }
    Localized { id: heading; key: page.titleKey }
    Localized { id: failure; key: "web.failed" }
    Localized { id: again; key: "status.tryAgain.button" }

    PressArea { anchors.fill: parent; takesWheel: true }
    TitleText {
        x: Math.max(look.sideOffset, Theme.margin)
        y: (look.topOffset - height) / 2
        width: close.x - x - Theme.gap
        visible: !page.bridged
        text: look.titleOfPage || heading.text
    }
    Rectangle {
        id: paper

        /// How far the view stays away from the round corners.
        readonly property real inset: radius * 0.4

        anchors {
            fill: parent
            topMargin: look.topOffset; leftMargin: look.sideOffset; rightMargin: look.sideOffset; bottomMargin: -radius
        }
        color: Theme.panel
        radius: look.sideOffset ? Theme.corner : 0

        // No component may stand in or beside this view, for the search for components skips its objects.
        WebEngineView {
            id: view

            x: paper.inset
            y: paper.inset
            width: Math.ceil((paper.width - 2 * paper.inset) * look.pixelsPerUnit)
            height: Math.ceil((paper.height - paper.radius - paper.inset) * look.pixelsPerUnit)
            scale: 1 / look.pixelsPerUnit
            transformOrigin: Item.TopLeft
            visible: !page.failed
            url: page.address
            backgroundColor: Theme.panel
            settings {
                errorPageEnabled: false
                localContentCanAccessFileUrls: false
                navigateOnDropEnabled: false
                unknownUrlSchemePolicy: WebEngineSettings.DisallowUnknownUrlSchemes
            }

            onNavigationRequested: request => page.navigate(request.url, request.isMainFrame) ? request.accept() : request.reject()
            onNewWindowRequested: request => { if (page.navigate(request.requestedUrl, true)) url = request.requestedUrl }
            onWindowCloseRequested: page.close()
            onLoadingChanged: load => {
                if (load.status === WebEngineView.LoadStartedStatus) page.loadBegan(load.url)
                else if (load.status !== WebEngineView.LoadStoppedStatus) page.loadEnded(load.status === WebEngineView.LoadSucceededStatus, load.errorString)
                if (load.status === WebEngineView.LoadSucceededStatus) look.titleOfPage = title
            }
            onRenderProcessTerminated: page.loadEnded(false, "The page has crashed")
            // A page gets no menus and dialogs of the system, and does not write into the game's log.
            onContextMenuRequested: request => request.accepted = true
            onFileDialogRequested: request => { request.accepted = true; request.dialogReject() }
            onJavaScriptDialogRequested: request => { request.accepted = true; request.dialogReject() }
            onJavaScriptConsoleMessage: {}
        }
    }
    ThreeDots { anchors.centerIn: paper; visible: view.loading && !look.titleOfPage; strong: true }
    Column {
        anchors.centerIn: paper
        width: Math.min(400, paper.width - 2 * Theme.margin)
        spacing: Theme.gap
        visible: page.failed

        Icon { anchors.horizontalCenter: parent.horizontalCenter; name: "warning"; size: 80 }
        PopupText { text: failure.text }
        ActionButton { width: parent.width; text: again.text; onClicked: view.reload() }
    }
    CircleButton {
        id: close

        anchors { right: parent.right; rightMargin: Math.max(look.sideOffset, 20) }
        y: 20
        icon: "close"
        onClicked: page.close()
    }
}
