#pragma once

#include <QAnimationDriver>
#include <QCoreApplication>

namespace Quillmere {

/// QML animations run as far as the test says, whatever the time. One of these at a time.
class HandAnimations : public QAnimationDriver {
public:
    HandAnimations() { install(); }
    ~HandAnimations() override { uninstall(); }

    void pass(double seconds) {
        // What was started meanwhile begins with a pass of the event loop.
        QCoreApplication::processEvents();
        _elapsed += qint64(seconds * 1000);
        advanceAnimation();
    }

    qint64 elapsed() const override { return _elapsed; }

protected:
    /// Qt counts anew whenever animations begin after a time without any.
    void start() override {
        _elapsed = 0;
        QAnimationDriver::start();
    }

private:
    qint64 _elapsed = 0;
};

}
