/*
 * Copies the checker's orientation and tablet flag into two properties for QML, once at injection
 * and again on either of the checker's events.
 */
#include "ui/screen/OrientationState.h"

namespace Quillmere {

void OrientationState::Construct(OrientationStateChecker& checker) {
    _checker = &checker;
    checker.OnDeviceOrientationChange.add(this, &OrientationState::update);
    checker.OnDeviceSizeChange.add(this, &OrientationState::update);
    update();
}

void OrientationState::update() {
    _landscape = _checker->CurrentOrientation() == Orientation::Landscape;
    _tablet = _checker->IsTabletSize();
    emit changed();
}

}
