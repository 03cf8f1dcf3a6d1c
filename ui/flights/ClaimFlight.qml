import Fernhallow

/// Particles burst out, hover and fade where something was claimed. Nobody is told when they are gone.
Flight {
    arrives: false
    size: 44
    reach: 54
    burst: 500
    hover: 1300
    way: 500
    finalOpacity: 0
}
