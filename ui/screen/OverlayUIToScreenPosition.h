#pragma once

#include "engine/scene/Component.h"
#include "ui/screen/ScreenPositionsRepository.h"

#include <QPointF>

namespace Quillmere {

/// Keeps the middle of the item on which it stands at a position of the ScreenPositionsRepository. The item does not
/// move while that position is unknown.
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
