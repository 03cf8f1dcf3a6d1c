import QtQuick
import Fernhallow

/// The player's alias, which others see, and the id and the PIN that lead to this kingdom.
ScreenSheet {
    id: screen

    view: View { type: ViewKind.AccountScreen }
    title: heading.text
    widest: 1060

    component Heading: BodyText { font.pixelSize: 22; strong: true }
    component Remark: BodyText { width: parent.width; wrapMode: Text.Wrap; font.pixelSize: 18; color: Theme.softText }
    component Credential: Row {
        property alias label: word.text
        property string current
        property alias input: input

        width: parent.width

        BodyText { id: word; width: 100; height: input.height; strong: true; color: Theme.softText }
        InputField {
            visible: !input.visible
            width: input.width
            readOnly: true
            text: parent.current

            CopyArea { anchors.fill: parent; text: parent.text }
        }
        InputField { id: input; width: parent.width - word.width; numeric: true; placeholder: word.text }
    }

    AccountView { id: account; onChanged: if (!account.unblocked) userId.input.text = pin.input.text = "" }
    UserCredentials { id: user }
    Localized { id: heading; key: "account.title" }
    Localized { id: aliasWord; key: "alias.title" }
    Localized { id: aliasText; key: "alias.text" }
    Localized { id: keyWord; key: "account.key" }
    Localized { id: keyText; key: account.unblocked ? "account.key.type" : user.server ? "account.key.text" : "account.key.here" }
    Localized { id: idWord; key: "account.userId" }
    Localized { id: pinWord; key: "account.pin" }
    Localized { id: serverWord; key: "account.server" }
    Localized { id: here; key: "account.server.own" }
    Localized { id: deed; key: account.unblocked ? "account.login" : "account.switch" }
    Localized { id: cancelWord; key: "account.cancel" }
    Localized { id: device; key: "account.device"; parameters: [user.deviceNumber] }

    Grid {
        id: grid

        width: parent.width
        columns: width > 800 ? 2 : 1
        spacing: Theme.margin
        enabled: !account.busy
        opacity: enabled ? 1 : 0.5

        Behavior on opacity { NumberAnimation { duration: Theme.calm } }

        Column {
            id: left

            width: grid.columns > 1 ? grid.width * 0.56 : grid.width
            spacing: Theme.gap

            Heading { text: aliasWord.text }
            Remark { text: aliasText.text }
            AliasEditor { width: parent.width }
        }
        Column {
            width: grid.columns > 1 ? grid.width - left.width - grid.spacing : grid.width
            spacing: Theme.gap

            Heading { text: keyWord.text }
            Remark { text: keyText.text }
            Credential {
                id: userId

                label: idWord.text
                current: user.userId
                input { objectName: "userIdInput"; visible: account.unblocked; onAccepted: pin.input.startTyping() }
            }
            Credential {
                id: pin

                label: pinWord.text
                current: user.pin
                input { objectName: "pinInput"; visible: account.unblocked; onAccepted: submit.clicked() }
            }
            Row {
                width: parent.width

                BodyText { id: serverLabel; width: 100; text: serverWord.text; strong: true; color: Theme.softText }
                BodyText {
                    width: parent.width - serverLabel.width
                    text: user.server || here.text
                    wrapMode: Text.WrapAnywhere
                }
            }
            Row {
                width: parent.width
                spacing: Theme.gap

                ActionButton {
                    id: cancel

                    width: (parent.width - parent.spacing) / 2
                    visible: account.unblocked
                    text: cancelWord.text
                    tint: Theme.groove
                    onClicked: account.block()
                }
                ActionButton {
                    id: submit

                    width: cancel.visible ? cancel.width : parent.width
                    text: deed.text
                    tint: account.unblocked ? Theme.yes : Theme.workers
                    // The button takes the focus from the text fields, so that the back key reaches the next popup.
                    onClicked: { forceActiveFocus(); account.buttonClick(userId.input.text, pin.input.text) }
                }
            }
            PlatformSignInSwitch { width: parent.width }
            Remark { text: device.text; font.pixelSize: Theme.smallText; horizontalAlignment: Text.AlignHCenter }
        }
    }
}
