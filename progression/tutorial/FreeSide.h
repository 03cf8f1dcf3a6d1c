#pragma once

#include "engine/scene/Component.h"

#include <QRectF>

namespace Quillmere {

/// Finds the side from which a hand can point at a place, within the window, and hide the fewest words.
class FreeSide : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// Degrees clockwise from the lower side: 90 is the left one.
    Q_PROPERTY(int turn READ turn NOTIFY changed)
    /// The distance of the finger's tip from the middle of that side.
    Q_PROPERTY(QPointF shift READ shift NOTIFY changed)
public:
    int turn() const { return _side.turn; }
    QPointF shift() const { return _side.shift; }

    /// Chooses the side for a hand of this size when it points up. Both are in units of the item of this component. At
    /// a round place the hand can only point to the middle.
    Q_INVOKABLE void choose(const QRectF& place, const QSizeF& hand, bool round);

signals:
    void changed();

protected:
    INJECT(FreeSide)

private:
    struct Side {
        int turn = 0;
        QPointF shift;
        bool operator==(const Side&) const = default;
    };

    static std::vector<Side> sidesOf(const QRectF& place, const QSizeF& hand, bool round);
    static QRectF handAt(const Side& side, const QRectF& place, const QSizeF& hand);

    Side _side;
};

}
