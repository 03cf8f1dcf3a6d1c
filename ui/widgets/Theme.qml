pragma Singleton
import QtQuick

/// The colours, sizes and fonts of the game. Add new ones here, not in the looks.
QtObject {
    // Interface
    readonly property color panel: "#fffaf0"
    readonly property color border: "#e3cfa4"
    readonly property color inset: "#f6eed9"
    readonly property color groove: "#e9dcc0"
    readonly property color chip: "#f3e6c8"
    readonly property color ownBubble: "#dcedc8"
    readonly property color text: "#5b4230"
    readonly property color softText: "#735a42"
    readonly property color lightText: "#fffdf6"
    /// The text colour on light buttons.
    readonly property color ink: "#342317"
    readonly property color shadow: "#335b4230"
    readonly property color veil: "#8c22304a"

    readonly property color money: "#f2b632"
    readonly property color workers: "#6f9ceb"
    readonly property color diamonds: "#b07bd6"
    readonly property color glory: "#4fb0a4"
    readonly property color yes: "#8fbf6f"
    readonly property color warning: "#d1603d"
    readonly property color blueprint: "#4d7ea8"
    readonly property color gilded: "#fbdf8e"
    readonly property color idle: "#cdbf9f"
    /// Colours that are dark enough for small text, and as a background of white text.
    readonly property color deepWarning: "#b04326"
    readonly property color deepMoney: "#8a5c08"
    readonly property color deepYes: "#447329"
    /// For a poor, a middling and a good supply.
    readonly property list<color> supply: [deepWarning, deepMoney, deepYes]

    // World
    readonly property color sky: "#a9dbe4"
    readonly property color ground: "#b5d98c"
    readonly property list<color> patches: ["#aed384", "#bde096"]
    readonly property color path: "#ecd9b0"
    readonly property color bank: "#e7d3a8"
    readonly property color soil: "#b08050"
    readonly property color water: "#79c7d9"
    readonly property color glitter: "#b9eef7"
    readonly property color thatch: "#c2a46b"
    readonly property list<color> waves: ["#71c0d3", "#86cfdf"]
    readonly property color shallows: "#9fe0dc"
    readonly property color foam: "#c9efe6"
    readonly property color wall: "#fbe7c6"
    readonly property color beam: "#8a5a3c"
    readonly property color darkWood: "#5c3c28"
    readonly property color plank: "#c08a58"
    readonly property color stone: "#b9ac98"
    readonly property list<color> roofs: ["#d1603d", "#5b8e7d", "#4d7ea8", "#e0a458", "#c1666b"]
    readonly property list<color> leaves: ["#7fb069", "#74a860", "#e9a15b"]
    readonly property list<color> pines: ["#4f8a5b", "#5b9867", "#67a873"]
    readonly property list<color> crops: ["#e9b94e", "#a3c23c", "#e58a3c", "#c1666b"]
    readonly property list<color> flowers: ["#fff6dc", "#f6d365", "#f0a6a0", "#b79be0"]
    readonly property list<color> clothes: ["#c1666b", "#6f5aa8", "#e0a458", "#4d7ea8", "#5b8e7d", "#d1603d"]
    readonly property list<color> hair: ["#e9b94e", "#8a5a3c", "#5b4230", "#d98244"]
    readonly property color skin: "#f3c9a0"
    readonly property color cloth: "#fdf3e0"
    readonly property color lamplight: "#fff0a0"
    readonly property color iron: "#6d7480"
    readonly property color sand: "#f0dcaa"
    readonly property color sun: "#fff1d6"
    readonly property real sunBrightness: 1.12
    /// The light comes from the side, so that no house hides its own shadow, but still falls on the visible walls.
    readonly property vector3d sunDirection: Qt.vector3d(0.532, -0.719, -0.447)
    readonly property color ambient: "#8b8fa6"

    // Sizes, in units of the interface
    readonly property real touch: 48
    readonly property real gap: 12
    readonly property real margin: 28
    readonly property real corner: 28
    readonly property real innerCorner: 16
    readonly property real line: 2

    /// The smallest size of all texts, also where they shrink to fit.
    readonly property int smallText: 16
    readonly property int normalText: 20
    readonly property int largeText: 24
    readonly property int title: 32

    readonly property string titleFont: "Leckerli One"
    readonly property string textFont: "Quicksand Medium"
    readonly property string strongFont: "Quicksand"

    // Times, in milliseconds
    readonly property int quick: 120
    readonly property int calm: 300

    /// The text colour that is readable on this background.
    function inkOn(ground) { return 0.3 * ground.r + 0.6 * ground.g + 0.1 * ground.b > 0.5 ? ink : lightText }
}
