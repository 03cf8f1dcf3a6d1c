#include "engine/input/DoubleTap.h"

#include <QLineF>
#include <QPointer>

namespace Quillmere {

namespace {

constexpr quint64 longestPause = 400; ///< milliseconds from press to press
constexpr double longestWay = 24;     ///< pixels between them

struct Press {
    QPointer<const QObject> target, window;
    QPointF place;
    /// That of the event, for the press may have waited while a screen was being opened. 0 when the event names none.
    quint64 time = 0;
};

Press latest;

}

bool notePress(const QEventPoint& press, const QObject& target, const QObject& window) {
    const Press former = std::exchange(latest, {&target, &window, press.scenePosition(), press.timestamp()});
    return former.window == &window && former.target != &target && former.time &&
           latest.time - former.time < longestPause && QLineF(former.place, latest.place).length() < longestWay;
}

void forgetPress(const QObject& target) {
    if (latest.target == &target) latest = {};
}

}
