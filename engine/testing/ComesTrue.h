#pragma once

#include <QCoreApplication>
#include <QDeadlineTimer>
#include <functional>

namespace Quillmere {

/// Lets the main thread go on until the condition holds. False when it does not within a minute.
/// A test that runs the frames itself runs one in `frame`.
inline bool comesTrue(const std::function<bool()>& condition, const std::function<void()>& frame = {}) {
    const QDeadlineTimer patience(60'000);
    while (!condition() && !patience.hasExpired()) {
        QCoreApplication::processEvents(QEventLoop::AllEvents, 20);
        if (frame) frame();
    }
    return condition();
}

}
