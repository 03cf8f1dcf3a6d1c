import QtQuick
import Fernhallow

/// The light in a Lighthouse of the size 1.3.
Glow {
    dim: Theme.money; bright: Theme.lamplight; duration: 1400
    parts: Drum { at: "0,11.75,0"; radius: 1.36; height: 1.8; sides: 10 }
}
