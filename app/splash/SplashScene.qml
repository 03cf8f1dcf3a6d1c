import QtQuick
import Fernhallow

/// Where the game begins. All that is seen of it is the title.
Item {
    Splashscreen { loadInitDelay: 0 }
    // More would only warm the device.
    FramerateAdjuster { overrideFramerate: 60 }
    StandaloneFPSCap { targetFrameRate: 30 }
}
