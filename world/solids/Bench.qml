import QtQuick
import Fernhallow

Group {
    Box { at: "0,0.5,0"; size: "2.2,0.16,0.7"; bevel: 0.04; color: Theme.plank }
    Box { at: "0,0.75,-0.32"; size: "2.2,0.5,0.12"; bevel: 0.04; color: Theme.plank }
    Repeated {
        at: "-0.85,0,0"; count: 2; step: "1.7,0,0"
        Box { size: "0.16,0.55,0.6"; bevel: 0.02; color: Theme.darkWood }
    }
}
