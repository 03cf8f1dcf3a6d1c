#pragma once

#include "engine/scene/Component.h"
#include "ui/screen/ScreenPositionsRepository.h"

#include <QPointF>

namespace Quillmere {

/// Keeps the middle of the item that it stands on where something else is on screen.
/// As long as nobody knows where that is, the item stays where it is.
class OverlayUIToScreenPosition : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString key MEMBER _key)
    Q_PROPERTY(QPointF offset MEMBER _offset)
public:
    void Construct(ScreenPositionsRepository& positions) { _positions = &positions; }

protected:
    INJECT(OverlayUIToScreenPosition)
    void lateFrame(double seconds) override;

private:
    const ScreenPositionsRepository* _positions = nullptr;
    QString _key;
    QPointF _offset; ///< in units of the interface
};

}
