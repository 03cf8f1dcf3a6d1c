#pragma once

#include <QAnimationDriver>

namespace Quillmere {

/// QML animations run as far as the test says, whatever the time, also in windows. One of these at a time.
class HandAnimations : public QAnimationDriver {
public:
    HandAnimations();
    ~HandAnimations() override;

    void pass(double seconds);

    qint64 elapsed() const override { return _elapsed; }

protected:
    /// Qt restarts the driver, and its time, when an animation begins while no other runs.
    void start() override;

private:
    qint64 _elapsed = 0;
};

}
