#include "engine/testing/HandAnimations.h"

#include <QCoreApplication>
#include <private/qsgrenderloop_p.h>

namespace Quillmere {

namespace {

/// Windows install a driver of their own with the first of them, and Qt takes no second one.
QAnimationDriver* driverOfWindows() { return QSGRenderLoop::instance()->animationDriver(); }

}

HandAnimations::HandAnimations() {
    if (QAnimationDriver* driver = driverOfWindows()) driver->uninstall();
    install();
}

HandAnimations::~HandAnimations() {
    uninstall();
    if (QAnimationDriver* driver = driverOfWindows()) driver->install();
}

void HandAnimations::pass(double seconds) {
    // What was started meanwhile begins with a pass of the event loop.
    QCoreApplication::processEvents();
    _elapsed += qint64(seconds * 1000);
    advanceAnimation();
}

void HandAnimations::start() {
    _elapsed = 0;
    QAnimationDriver::start();
}

}
