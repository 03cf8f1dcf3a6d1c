import Fernhallow

/// A few particles spray towards their target, however much was gained. It may come many times a second.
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
