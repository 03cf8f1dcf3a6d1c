#include "engine/testing/HandAnimations.h"

#include <QCoreApplication>
#include <QThread>
#include <private/qabstractanimation_p.h>
#include <private/qsgrenderloop_p.h>

namespace Quillmere {

namespace {

/// The driver that Qt Quick installs with the first window. Qt accepts only one driver at a time.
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
    // Qt begins newly started animations in the event loop.
    QCoreApplication::processEvents();
    // While all running animations are PauseAnimations, Qt stops the driver and waits in real time.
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
