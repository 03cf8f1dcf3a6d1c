#pragma once

#include "engine/device/Screen.h"
#include "engine/scene/Component.h"

#include <QSizeF>

namespace Quillmere {

/// Computes the factor by which the interface is scaled to suit the screen.
class OrientationStateCanvasScaleAdjuster : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(CanvasScale)
    Q_PROPERTY(double factor MEMBER _factor NOTIFY factorChanged)
public:
    /// Looks are designed for the target resolution. On a screen of other proportions, a match of 0 keeps the width
    /// that they have to themselves, 1 the height.
    struct Settings {
        double PortraitMatch = 1;
        QSizeF PortaitTargetResolution{608, 1080};
        double LandscapeMatch = 0.66;
        QSizeF LandscapeTargetResolution{1280, 720};
    };
    /// The smallest text of the interface, 16 units, is 11 pixels high at this factor.
    static constexpr double SmallestFactor = 0.7;
    /// The least number of units on the screen's shorter side. It takes precedence over the smallest factor.
    static constexpr double ShortestSide = 514;

    void Construct(Screen& screen, const Settings& settings);

    static double factorFor(QSizeF screen, const Settings& settings);

signals:
    void factorChanged();

protected:
    INJECT(OrientationStateCanvasScaleAdjuster)

private:
    void update();

    const Screen* _screen = nullptr;
    Settings _settings;
    double _factor = 1;
};

}
