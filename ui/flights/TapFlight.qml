import Fernhallow

/// A few particles that fly to their target, whatever the gained amount. There may be many such flights in a second.
Flight {
    particles: 3
    size: 28
    reach: 12
    burst: 150
    way: lifetime
    appearInterval: 70
    finalScale: 0.7
    finalOpacity: 0.3
}
