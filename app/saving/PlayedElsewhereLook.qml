import Fernhallow

/// The screen when another device has taken over the kingdom while this one was left open. The player chooses whether
/// to continue here.
StatusView {
    id: look

    signal goOnHere

    picture: "travel-wagon"
    pictureCutAbove: 0.7
    title: heading.text
    text: words.text

    Localized { id: heading; key: "status.playedElsewhere" }
    Localized { id: words; key: "status.playedElsewhere.text" }

    ActionButton {
        width: parent.width
        text: here.text
        onClicked: look.goOnHere()

        Localized { id: here; key: "status.playedElsewhere.here" }
    }
}
