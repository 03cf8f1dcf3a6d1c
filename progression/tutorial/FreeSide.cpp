#include "progression/tutorial/FreeSide.h"

#include <QQuickItem>
#include <QQuickWindow>
#include <QTransform>

#include <algorithm>

namespace Quillmere {

namespace {

void collectWords(const QQuickItem& item, const QQuickItem& canvas, QList<QRectF>& words) {
    if (!item.isVisible() || item.opacity() == 0) return;
    if (item.inherits("QQuickText") && !item.property("text").toString().isEmpty())
        words << canvas.mapRectFromItem(&item, item.boundingRect());
    for (const QQuickItem* child : item.childItems())
        collectWords(*child, canvas, words);
}

double sizeOf(const QRectF& area) { return area.width() * area.height(); }

QRectF handAt(const QRectF& place, const QSizeF& hand, int turn) {
    const bool upright = turn % 180 == 0;
    const double reach = (upright ? place.height() : place.width()) / 2;
    const QTransform toSide = QTransform().translate(place.center().x(), place.center().y()).rotate(turn);
    return toSide.mapRect(QRectF(QPointF(-hand.width() / 2, reach), hand));
}

}

void FreeSide::choose(const QRectF& place, const QSizeF& hand) {
    const auto* canvas = qobject_cast<QQuickItem*>(object());
    if (!canvas || !canvas->window()) return;
    QList<QRectF> words;
    collectWords(*canvas->window()->contentItem(), *canvas, words);
    const QRectF screen = canvas->mapRectFromScene(canvas->window()->contentItem()->boundingRect());
    const auto hidden = [&](int turn) {
        const QRectF area = handAt(place, hand, turn);
        // The part of the area outside of the screen counts as hidden.
        double sum = sizeOf(area) - sizeOf(area & screen);
        for (const QRectF& word : words)
            sum += sizeOf(area & word);
        return sum;
    };
    const int turns[] = {0, 270, 90, 180};
    const int best = *std::ranges::min_element(turns, {}, hidden);
    if (std::exchange(_turn, best) != best) emit turnChanged();
}

}
