#pragma once

#include <QPolygonF>
#include <QVariantList>

#include <vector>

namespace Quillmere {

/// The places of a layout where nothing can grow: its paths and waters, and the room around other `things`.
class TakenGround {
public:
    explicit TakenGround(const QVariantList& ground, const QVariantList& things = {});

    bool contains(QPointF spot) const;

private:
    struct Disc {
        QPointF middle;
        double radius;
    };

    void takeLine(const QVariantMap& thing);
    void takePlaces(const QVariantMap& thing);

    std::vector<Disc> _discs;
    std::vector<QPolygonF> _waters;
};

}
