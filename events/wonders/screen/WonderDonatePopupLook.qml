import QtQuick
import Fernhallow

PopupFrame {
    id: frame

    /// The key of the text about the last donation's result.
    property string outcome
    readonly property string advice: !donation.usesLeft ? "wonder.donate.tomorrow"
                                     : donation.offers.some(offer => offer.affordable) ? "wonder.donate.text" : "wonder.donate.nothing"

    popup: WonderDonatePopup {
        id: donation

        onDonated: (index, amount) => {
            frame.outcome = "wonder.donate.thanks"
            thanks.play()
            flight.spawnBetween(offers.itemAt(index), bar, amount)
        }
        onFailed: { frame.outcome = "wonder.donate.failed"; refusal.play() }
    }
    icon: "material"
    title: heading.text
    widest: 540

    SelectedSeason { id: season; onGradeReached: confetti.burst(bar) }
    CurrencyDisplay { id: material; stock: CurrencyDisplay.BuildingMaterial }
    UsesLocalizable { id: uses; type: UsageType.WonderDonate }
    Localized { id: heading; key: "wonder.donate.title" }
    Localized { id: message; key: frame.outcome || (donation.saving ? "wonder.donate.text" : frame.advice) }
    Localized { id: stock; key: "wonder.donate.stock" }
    Localized { id: today; key: "wonder.donate.uses" }
    Localized { id: verb; key: "wonder.donate" }
    SoundClipPlayer { id: thanks; clip: "build"; playWhenEnabled: false }
    SoundClipPlayer { id: refusal; clip: "error"; playWhenEnabled: false }
    UIParticleSpawner {
        id: flight

        type: UIParticleType.MenuParticle
        animationTemplate: UIParticleAnimationTemplate { particle: "material"; particleLifetime: 0.2 }
    }

    PopupText {
        height: Math.max(implicitHeight, 56)
        text: message.text
        color: frame.outcome === "wonder.donate.failed" ? Theme.deepWarning : Theme.text
    }
    WonderProgress {
        id: bar

        width: parent.width
        season: season

        Confetti { id: confetti }
    }
    Row {
        width: parent.width
        spacing: Theme.gap

        FactTile { width: (parent.width - Theme.gap) / 2; text: stock.text; icon: "material"; value: material.amount }
        FactTile {
            width: (parent.width - Theme.gap) / 2
            text: today.text
            value: uses.text
            valueColor: donation.usesLeft ? Theme.text : Theme.deepWarning
        }
    }
    buttons: Repeater {
        id: offers

        model: donation.offers.length

        PopupButton {
            required property int index

            visible: affordable
            text: donation.saving ? "..." : verb.text
            icon: "material"
            price: donation.offers[index].amount
            affordable: donation.offers[index].affordable
            enabled: donation.usesLeft && !donation.saving
            onClicked: donation.donate(index)
        }
    }
}
