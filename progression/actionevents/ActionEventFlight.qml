import Fernhallow

/// One large particle springs up on the building and flies to its counter. It may come many times a second.
Flight {
    size: 46
    reach: 0
    burst: 200
    hover: lifetime
    way: 550
    finalScale: 0.6
}
