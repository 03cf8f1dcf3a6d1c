#pragma once

#include "engine/device/Screen.h"
#include "ui/screen/Orientation.h"

namespace Quillmere {

/// Determines the orientation of the screen, and whether it is as large as a tablet's.
class OrientationStateChecker : public Listener {
public:
    struct Settings {
        float TabletThreshold = 9.5f; ///< inches from corner to corner
    };

    OrientationStateChecker(Screen& screen, const Settings& settings);

    /// The present orientation. A square screen counts as portrait.
    Orientation CurrentOrientation() const { return _orientation; }
    float DiagonalSize() const { return _diagonal; }
    float TabletThreshold() const { return _settings.TabletThreshold; }
    bool IsTabletSize() const { return _diagonal >= _settings.TabletThreshold; }

    Event<> OnDeviceSizeChange;
    Event<> OnDeviceOrientationChange;

private:
    void check();

    const Screen& _screen;
    const Settings _settings;
    Orientation _orientation = Orientation::Landscape;
    float _diagonal = 0;
};

}
