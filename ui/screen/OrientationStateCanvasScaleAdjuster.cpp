#include "ui/screen/OrientationStateCanvasScaleAdjuster.h"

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
    return std::pow(screen.width() / target.width(), 1 - match) * std::pow(screen.height() / target.height(), match);
}

void OrientationStateCanvasScaleAdjuster::update() {
    _factor = factorFor(_screen->size(), _settings);
    emit factorChanged();
}

}
