/*
 * Compares the screen with the last known diagonal and orientation, and raises an event only for a
 * real difference.
 */
#include "ui/screen/OrientationStateChecker.h"

#include <utility>

namespace Quillmere {

OrientationStateChecker::OrientationStateChecker(Screen& screen, const Settings& settings)
    : _screen(screen), _settings(settings) {
    screen.changed.add(this, &OrientationStateChecker::check);
    check();
}

void OrientationStateChecker::check() {
    // The new diagonal is stored before the event, so listeners that call IsTabletSize already get
    // the new answer.
    if (const float diagonal = _screen.diagonal(); std::exchange(_diagonal, diagonal) != diagonal) OnDeviceSizeChange();
    const auto orientation = _screen.isLandscape() ? Orientation::Landscape : Orientation::Portrait;
    if (std::exchange(_orientation, orientation) != orientation) OnDeviceOrientationChange();
}

}
