import QtQuick
import Fernhallow

/// Steep rocks that stand together, moss on their shoulders.
Group {
    component Tooth: Group {
        id: tooth

        property real height: 10
        property color tint: Theme.stone

        Drum { radius: tooth.height * 0.42; top: tooth.height * 0.3; height: tooth.height * 0.5; sides: 7; color: Qt.darker(tooth.tint, 1.08) }
        Drum { at: Qt.vector3d(0, tooth.height * 0.48, 0); turn: 24; radius: tooth.height * 0.32; top: tooth.height * 0.1; height: tooth.height * 0.52; sides: 6; color: tooth.tint }
        Ball { at: Qt.vector3d(tooth.height * 0.1, tooth.height * 0.42, tooth.height * 0.12); size: Qt.vector3d(0.5, 0.13, 0.42).times(tooth.height); sides: 8; color: Theme.leaves[1] }
    }

    Tooth { height: 15 }
    Tooth { at: "7,0,2.4"; turn: 40; height: 10; tint: Qt.lighter(Theme.stone, 1.08) }
    Tooth { at: "-6.6,0,1.8"; turn: 100; height: 8.4; tint: Qt.darker(Theme.stone, 1.06) }
    Ball { at: "2,-1.2,6.4"; size: "5.4,4,4.4"; sides: 7; color: Qt.lighter(Theme.stone, 1.05) }
}
