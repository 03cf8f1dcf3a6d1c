#pragma once

#include <QAbstractAnimation>
#include <qqmlregistration.h>

#include <algorithm>
#include <cmath>
#include <utility>

namespace Quillmere {

/// An angle that grows by `speed` degrees a second.
class Turning : public QAbstractAnimation {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double speed MEMBER _speed WRITE setSpeed)
    Q_PROPERTY(double angle MEMBER _angle NOTIFY turned)
public:
    int duration() const override { return -1; }
    void setSpeed(double speed) {
        _speed = speed;
        speed != 0 ? start() : stop();
    }

signals:
    void turned();

protected:
    void updateCurrentTime(int milliseconds) override {
        const int passed = std::max(milliseconds - std::exchange(_milliseconds, milliseconds), 0);
        _angle = std::fmod(_angle + _speed * passed / 1000, 360);
        emit turned();
    }

private:
    double _speed = 0;
    double _angle = 0;
    int _milliseconds = 0;
};

}
