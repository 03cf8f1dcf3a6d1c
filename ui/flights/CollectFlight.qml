import Fernhallow

/// Particles that burst out, pause, and fly one after the other into their target while they shrink. With a lifetime of
/// 0 they leave without the pause.
Flight {
    reach: lifetime ? 28 : 18
    burst: 250
    hover: lifetime * 0.9
    way: 700
    appearInterval: lifetime ? 0 : 100
    leaveInterval: lifetime ? 100 : 0
    finalScale: 0.4
}
