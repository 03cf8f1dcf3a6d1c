import QtQuick
import Fernhallow

Group {
    Ball { at: "0,-0.1,0"; size: "1,1.2,0.9"; sides: 8; color: Theme.path }
    Drum { at: "0,0.9,0"; radius: 0.16; top: 0.32; height: 0.3; sides: 7; color: Theme.bank }
}
