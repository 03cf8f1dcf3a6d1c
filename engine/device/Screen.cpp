#include "engine/device/Screen.h"

#include <QScreen>
#include <QWindow>

#include <cmath>

namespace Quillmere {

void Screen::measure(const QWindow& window) {
    const QScreen* screen = window.screen();
    const bool hasDensity = screen && !screen->physicalSize().isEmpty();
    set(window.size(), hasDensity ? screen->physicalDotsPerInch() : 0);
}

void Screen::set(QSize size, double dotsPerInch) {
    constexpr double commonDensity = 96;
    const double density = dotsPerInch > 0 ? dotsPerInch : commonDensity;
    const auto diagonal = float(std::hypot(size.width() / density, size.height() / density));
    if (size == _size && diagonal == _diagonal) return;
    _size = size;
    _diagonal = diagonal;
    changed();
}

}
