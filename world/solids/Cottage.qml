import QtQuick
import Fernhallow

/// A villager's dwelling. It is small and thatched, so that it is not mistaken for a building that can be tapped.
Group {
    House { scale: 0.66; roofColor: Theme.thatch }
}
