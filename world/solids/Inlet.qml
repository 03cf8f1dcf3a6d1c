import QtQuick
import Fernhallow

/// The way along `points` by which boats come into a lagoon. Its waters lie as high as those of the lagoon.
Group {
    id: inlet

    property list<real> points

    Ribbon { at: "0,0.1,0"; points: inlet.points; width: 12; color: Theme.foam }
    Ribbon { at: "0,0.12,0"; points: inlet.points; width: 10.6; color: Theme.shallows }
    Ribbon { at: "0,0.14,0"; points: inlet.points; width: 6; color: Theme.water }
}
