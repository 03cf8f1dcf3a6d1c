import QtQuick
import Fernhallow

/// A lit window in a wall that looks at the viewer, with a flower box.
Group {
    id: window

    property color boxColor: Theme.beam

    Box { size: "1.8,1.8,0.35"; color: Theme.beam }
    Box { at: "0,0.25,0"; size: "1.3,1.3,0.5"; color: Theme.lamplight }
    Box { at: "0,-0.2,0.3"; size: "1.9,0.35,0.5"; color: window.boxColor }
}
