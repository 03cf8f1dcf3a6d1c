#include "engine/input/DoubleTap.h"

#include <QLineF>
#include <QPointer>

namespace Quillmere {

namespace {

constexpr quint64 longestPause = 400; ///< milliseconds from press to press
constexpr double longestWay = 24;     ///< pixels between them

struct Press {
    QPointer<const QObject> target;
    QPointF place;
    quint64 time = 0; ///< that of the event, for the press may have waited while a screen was being opened
};

Press latest;

}

bool isRestOfDoubleTap(const QEventPoint& press, const QObject& target) {
    const Press former = std::exchange(latest, {&target, press.scenePosition(), press.timestamp()});
    return former.time && former.target != &target && latest.time - former.time < longestPause &&
           QLineF(former.place, latest.place).length() < longestWay;
}

}
