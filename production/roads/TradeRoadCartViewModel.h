#pragma once

#include <QObject>
#include <QVector3D>
#include <qqmlregistration.h>

namespace Quillmere {

/// A cart on a trade road, in the axes of Qt Quick 3D.
class TradeRoadCartViewModel : public QObject {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(QVector3D position MEMBER position NOTIFY moved)
    /// Degrees about the upright axis.
    Q_PROPERTY(float turn MEMBER turn NOTIFY moved)
    /// 0 while it waits for its next journey.
    Q_PROPERTY(float size MEMBER size NOTIFY moved)
public:
    using QObject::QObject;

    bool isUnderWay() const { return secondsUnderWay >= 0; }

    double secondsUnderWay = -1;
    QVector3D position;
    float turn = 0;
    float size = 0;

signals:
    void moved();
};

}
