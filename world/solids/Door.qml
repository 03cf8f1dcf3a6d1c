import QtQuick
import Fernhallow

/// A door in a wall that looks at the viewer, with a step before it.
Group {
    Box { size: "2.1,3,0.35"; color: Theme.beam }
    Box { size: "1.5,2.6,0.6"; color: Theme.darkWood }
    Box { at: "0,-0.2,0.7"; size: "2.2,0.45,1.2"; color: Theme.stone }
}
