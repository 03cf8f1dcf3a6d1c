/*
 * Turns the screen's size into one scale factor, recomputed whenever the screen changes.
 */
#include "ui/screen/OrientationStateCanvasScaleAdjuster.h"

#include <algorithm>
#include <cmath>

namespace Quillmere {

void OrientationStateCanvasScaleAdjuster::Construct(Screen& screen, const Settings& settings) {
    _screen = &screen;
    _settings = settings;
    screen.changed.add(this, &OrientationStateCanvasScaleAdjuster::update);
    update();
}

double OrientationStateCanvasScaleAdjuster::factorFor(QSizeF screen, const Settings& settings) {
    if (screen.isEmpty()) return 1;
    const bool landscape = screen.width() > screen.height();
    const QSizeF target = landscape ? settings.LandscapeTargetResolution : settings.PortaitTargetResolution;
    const double match = landscape ? settings.LandscapeMatch : settings.PortraitMatch;
    // A weighted geometric mean of both ratios: 4000 by 2400 against 1000 by 2400 at match 0.5
    // gives 2 * 1 = 2.
    const double matched =
        std::pow(screen.width() / target.width(), 1 - match) * std::pow(screen.height() / target.height(), match);
    // The room limit is applied last so that it wins: a shorter side of 300 gives 300 / 514 =
    // 0.58, below SmallestFactor.
    return std::min(std::max(matched, SmallestFactor), std::min(screen.width(), screen.height()) / ShortestSide);
}

void OrientationStateCanvasScaleAdjuster::update() {
    _factor = factorFor(_screen->size(), _settings);
    emit factorChanged();
}

}
