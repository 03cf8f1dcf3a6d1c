#pragma once

#include "engine/events/Event.h"

#include <QSize>

class QWindow;

namespace Quillmere {

/// The size and density of the game's window.
class Screen {
public:
    /// Takes the size from the window; called once a frame.
    void measure(const QWindow& window);
    /// An unknown density counts as that of a common desktop screen.
    void set(QSize size, double dotsPerInch);

    /// In device-independent pixels, as everything on screen.
    QSize size() const { return _size; }
    bool isLandscape() const { return _size.width() > _size.height(); }
    /// In inches.
    float diagonal() const { return _diagonal; }

    Event<> changed;

private:
    QSize _size;
    float _diagonal = 0;
};

}
