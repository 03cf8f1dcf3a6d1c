import Fernhallow

/// A large particle that rises from the building and flies to its counter. There may be many of them in a second.
Flight {
    size: 46
    reach: 0
    burst: 200
    hover: lifetime
    way: 550
    finalScale: 0.6
}
