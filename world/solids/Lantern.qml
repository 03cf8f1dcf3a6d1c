import QtQuick
import Fernhallow

/// A street lamp.
Group {
    Drum { radius: 0.3; top: 0.2; height: 0.4; sides: 7; color: Theme.stone }
    Drum { radius: 0.11; height: 3.2; sides: 6; color: Theme.darkWood }
    Drum { at: "0,3.1,0"; radius: 0.2; top: 0.32; height: 0.6; sides: 6; color: Theme.lamplight }
    Drum { at: "0,3.7,0"; radius: 0.42; top: 0; height: 0.4; sides: 6; color: Theme.darkWood }
}
