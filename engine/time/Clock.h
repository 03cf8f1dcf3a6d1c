#pragma once

#include <QDateTime>

namespace Quillmere {

/// The time outside the game. Frames have their own, see FrameTime.
class Clock {
public:
    virtual ~Clock() = default;
    /// Real seconds since the program started, those included in which the device slept.
    virtual double seconds() const = 0;
    /// The device's clock, which its owner may set at will.
    virtual QDateTime utc() const = 0;
};

class SystemClock : public Clock {
public:
    double seconds() const override;
    QDateTime utc() const override { return QDateTime::currentDateTimeUtc(); }
};

/// The time of the frame that is running.
struct FrameTime {
    double seconds = 0;    ///< what this frame adds, as long as the last one took, never clamped
    double sinceStart = 0; ///< sum of all frames
    double scale = 1;      ///< 0 while the game stands still
    quint64 number = 0;
};

}
