import QtQuick
import Fernhallow

/// One wing of a windmill, pointing up.
Group {
    id: sail

    property color sheet: Theme.wall

    Box { size: "0.28,7.2,0.28"; color: Theme.beam }
    Box { at: "0.85,1.8,0"; size: "1.5,5.2,0.12"; color: sail.sheet }
    Repeated {
        at: "0.8,1.8,0.05"; count: 4; step: "0,1.7,0"
        Box { size: "1.7,0.14,0.16"; color: Theme.beam }
    }
}
