import QtQuick
import Fernhallow

/// The first scene of the game. Only the title is visible.
Item {
    Splashscreen { loadInitDelay: 0 }
    // More frames would only use energy.
    FramerateAdjuster { overrideFramerate: 60 }
    StandaloneFPSCap { targetFrameRate: 30 }
}
