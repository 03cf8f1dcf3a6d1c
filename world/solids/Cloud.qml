import QtQuick
import Fernhallow

Group {
    Ball { size: "5,2.6,2.8"; color: Theme.cloth }
    Ball { at: "-2,0,0.4"; size: "3.4,1.9,2.2"; color: Theme.cloth }
    Ball { at: "2.2,0.1,0.2"; size: "3,1.7,2"; color: Theme.cloth }
}
