import QtQuick
import Fernhallow

/// Three wheels for a portrait and a name, and below them every alias that the player can go by.
Column {
    id: editor

    spacing: Theme.gap

    component WordWheel: WheelControl {
        width: (parent.width - 96) / 2 - parent.spacing
        step: 60
        delegate: Component {
            BodyText {
                horizontalAlignment: Text.AlignHCenter
                fontSizeMode: Text.HorizontalFit
                text: word.text
                font.pixelSize: Theme.largeText
                strong: true

                Localized { id: word; key: value }
            }
        }
    }

    AliasViewControl { id: control }
    SocialConnectViewControl {
        id: social

        onConnectedByHand: control.use(AliasType.Facebook)
        onDisconnected: control.giveUp(AliasType.Facebook)
    }
    Share { id: share }
    Localized { id: name; key: control.name }
    Localized { id: surname; key: control.surname }
    Localized { id: link; key: social.connected ? "alias.disconnect" : "alias.connect"; parameters: [social.network] }
    Localized { id: retired; key: "alias.retired" }

    Row {
        width: parent.width
        spacing: 8

        WheelControl {
            width: 96
            step: 60
            values: control.portraits
            initialValue: control.portrait
            delegate: Item { PlayerPortrait { anchors.centerIn: parent; size: 52; imageKey: value } }
            onChosen: value => control.choosePortrait(value)
        }
        WordWheel { objectName: "nameWheel"; values: control.names; initialValue: control.name; onChosen: value => control.chooseName(value) }
        WordWheel { values: control.surnames; initialValue: control.surname; onChosen: value => control.chooseSurname(value) }
    }
    AliasChoice {
        width: parent.width
        imageKey: control.portrait
        text: name.text + " " + surname.text
        chosen: control.aliasType === AliasType.Wheel
        onClicked: control.use(AliasType.Wheel)
    }
    AliasChoice {
        width: parent.width
        visible: social.connected
        imageKey: social.imageUrl
        text: social.name
        chosen: control.aliasType === AliasType.Facebook
        onClicked: control.use(AliasType.Facebook)
    }
    Row {
        visible: social.available
        spacing: Theme.gap

        ActionButton {
            width: editor.width - sharing.width - parent.spacing
            enabled: !social.loading
            text: social.loading ? "" : link.text
            tint: social.connected ? Theme.groove : Theme.workers
            onClicked: social.connected ? social.disconnectButton() : social.connectButton()

            ThreeDots { anchors.centerIn: parent; visible: social.loading; strong: true }
        }
        CircleButton { id: sharing; icon: "share"; onClicked: share.post() }
    }
    AliasChoice {
        width: parent.width
        visible: control.offersRetiredKind
        text: retired.text
        chosen: control.aliasType === AliasType.GooglePlus
        onClicked: control.use(AliasType.GooglePlus)
    }
}
