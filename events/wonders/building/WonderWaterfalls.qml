import QtQuick
import Fernhallow

/// Two waterfalls beside the gate, which fall from the hall, cross the island and run over its edge.
Group {
    id: falls

    readonly property color bright: Qt.lighter(Theme.water, 1.18)

    component Stream: Group {
        id: stream

        /// The distance of the island's edge from its middle.
        property real edge

        Box { at: "0,8.4,12.2"; size: "3.2,1.2,4.4"; color: Theme.stone }
        Box { at: "0,9.4,12.4"; size: "2.2,0.3,4.4"; color: Theme.water }
        Box { at: "0,2,14.7"; size: "2.2,7.7,0.7"; bevel: 0.25; color: falls.bright }
        Drum { at: "0,1.5,15.8"; radius: 2.4; height: 1.3; sides: 14; color: Theme.wall }
        Drum { at: "0,2.6,15.8"; radius: 2; height: 0.3; sides: 14; color: Theme.water }
        Cloud { at: "0,2.6,15.2"; scale: 0.5 }
        Box { at: "0,0,18.9"; size: "2.2,2.9,2.4"; bevel: 0.25; color: falls.bright }
        Ribbon { at: "0,0.2,0"; points: [0, 19.4, 0.6, 24, 0, stream.edge - 1.6]; width: 4.4; color: Theme.bank }
        Ribbon { at: "0,0.26,0"; points: [0, 19.4, 0.6, 24, 0, stream.edge - 1]; width: 3.2; color: Theme.water }
        Box { at: "0.3,0.2,22.1"; size: "5.4,0.3,2.6"; color: Theme.plank }
        Box { at: Qt.vector3d(0, -12, stream.edge); size: "3.6,12.3,1.2"; taper: 0.88; bevel: 0.4; color: falls.bright }
        Box { at: Qt.vector3d(-0.6, -9, stream.edge + 0.5); size: "0.4,7,0.3"; color: Theme.foam }
        Box { at: Qt.vector3d(0.7, -11, stream.edge + 0.5); size: "0.4,6,0.3"; color: Theme.foam }
        Cloud { at: Qt.vector3d(0, -13.4, stream.edge); scale: 1.2 }
    }

    Stream { turn: 28; edge: 30.8 }
    Stream { turn: -28; edge: 31.6 }
    Repeated {
        turn: 90; count: 2; turnStep: 180
        Fountain { at: "0,0.2,26.6"; scale: 0.9 }
    }
}
