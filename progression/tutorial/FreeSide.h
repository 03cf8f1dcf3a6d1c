#pragma once

#include "engine/scene/Component.h"

#include <QRectF>

namespace Quillmere {

/// Finds the side from which a hand can point at a place and hide the fewest words.
class FreeSide : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// Degrees clockwise from the lower side: 90 is the left one.
    Q_PROPERTY(int turn MEMBER _turn NOTIFY turnChanged)
public:
    /// Chooses the side for a hand of this size when it points up. Both are in units of the item of this component.
    Q_INVOKABLE void choose(const QRectF& place, const QSizeF& hand);

signals:
    void turnChanged();

protected:
    INJECT(FreeSide)

private:
    int _turn = 0;
};

}
