import Fernhallow

/// Particles that burst out, hover and fade at the place where something was claimed. Their end is not reported.
Flight {
    arrives: false
    size: 44
    reach: 54
    burst: 500
    hover: 1300
    way: 500
    finalOpacity: 0
}
