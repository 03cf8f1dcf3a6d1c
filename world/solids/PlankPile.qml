import QtQuick
import Fernhallow

Group {
    id: pile

    property int layers: 4

    Repeated {
        count: pile.layers; step: "0,0.32,0"; turnStep: 3
        Box { at: "0,0,-0.75"; size: "4.4,0.28,0.65"; bevel: 0.04; color: Theme.plank }
        Box { size: "4.4,0.28,0.65"; bevel: 0.04; color: Qt.lighter(Theme.plank, 1.1) }
        Box { at: "0,0,0.75"; size: "4.4,0.28,0.65"; bevel: 0.04; color: Theme.plank }
    }
}
