import QtQuick
import Fernhallow

/// Where villagers live. It is small and thatched, so that nobody takes it for a building to tap.
Group {
    House { scale: 0.66; roofColor: Theme.thatch }
}
