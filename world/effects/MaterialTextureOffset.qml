import QtQuick

/// Moves a texture by `speed` in each run through its curve.
MaterialAnimator {
    property vector2d speed

    readonly property vector2d offset: speed.times(factor)

    type: MaterialAnimator.Loop
    curve: share => share
    startRandom: false
}
