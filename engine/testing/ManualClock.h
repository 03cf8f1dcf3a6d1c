/*
 * Time stands still until the test changes `now`; utc() follows from `start`, so 1.5 adds 1500 ms.
 */
#pragma once

#include "engine/time/Clock.h"

namespace Quillmere {

/// A clock that the test sets.
class ManualClock : public Clock {
public:
    double seconds() const override { return now; }
    QDateTime utc() const override { return start.addMSecs(qint64(now * 1000)); }

    double now = 0;
    QDateTime start = QDateTime({2020, 1, 1}, {0, 0}, Qt::UTC);
};

}
