#include "engine/testing/HandAnimations.h"

#include <QCoreApplication>
#include <QThread>
#include <private/qabstractanimation_p.h>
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
    // While all animations are in a pause Qt stops the driver, and waits for the pause to end in real time.
    const bool isPause = !isRunning() && QUnifiedTimer::instance()->runningAnimationCount() > 0;
    if (isPause) QThread::msleep(static_cast<unsigned long>(seconds * 1000));
    _elapsed += qint64(seconds * 1000);
    advanceAnimation();
}

void HandAnimations::start() {
    _elapsed = 0;
    QAnimationDriver::start();
}

}
