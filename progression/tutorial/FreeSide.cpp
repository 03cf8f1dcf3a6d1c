/*
 * Scores possible positions for a pointing hand and keeps the cheapest one. choose gathers the
 * rectangles of the texts visible in the window, asks sidesOf for candidates, has handAt work out
 * the rectangle that the hand would cover for each, and takes the candidate with the least loss.
 * The rectangles are all in the coordinates of this component's item, so they can be intersected
 * directly.
 */
#include "progression/tutorial/FreeSide.h"

#include <QQuickItem>
#include <QQuickWindow>
#include <QTransform>

#include <algorithm>

namespace Quillmere {

namespace {

void collectWords(const QQuickItem& item, const QQuickItem& canvas, QList<QRectF>& words) {
    // An invisible or fully transparent item hides its children too, so the whole subtree is
    // skipped.
    if (!item.isVisible() || item.opacity() == 0) return;
    if (item.inherits("QQuickText") && !item.property("text").toString().isEmpty())
        words << canvas.mapRectFromItem(&item, item.boundingRect());
    for (const QQuickItem* child : item.childItems())
        collectWords(*child, canvas, words);
}

double sizeOf(const QRectF& area) { return area.width() * area.height(); }

}

/// The middles of the sides come first, and are taken if they are as good as the rest.
std::vector<FreeSide::Side> FreeSide::sidesOf(const QRectF& place, const QSizeF& hand, bool round) {
    std::vector<Side> sides{{0, {}}, {270, {}}, {90, {}}, {180, {}}};
    // How far the hand can slide from the middle until its edge meets a corner of the place: 10
    // for a place 100 wide and a hand 80 wide. A hand at least as wide as the side gets no corner
    // candidates there. The height is reduced by the hand's width as well, because a hand turned
    // by 90 or 270 degrees lies along the side with its width.
    const QPointF corner((place.width() - hand.width()) / 2, (place.height() - hand.width()) / 2);
    for (const int turn : {0, 180})
        for (const int end : {-1, 1})
            if (!round && corner.x() > 0) sides.push_back({turn, {end * corner.x(), 0}});
    for (const int turn : {270, 90})
        for (const int end : {-1, 1})
            if (!round && corner.y() > 0) sides.push_back({turn, {0, end * corner.y()}});
    // The finger may also lie on a button, beside its words.
    for (const double depth : {0.15, 0.2, 0.25})
        for (const int turn : {270, 90})
            if (!round) sides.push_back({turn, {(turn == 90 ? depth : -depth) * place.width(), 0}});
    return sides;
}

QRectF FreeSide::handAt(const Side& side, const QRectF& place, const QSizeF& hand) {
    const bool upright = side.turn % 180 == 0;
    const double reach = (upright ? place.height() : place.width()) / 2;
    const QPointF middle = place.center() + side.shift;
    // The turn is applied before the move, so the hand swings around the middle of the place. It
    // starts out below that middle by reach, and 90 degrees clockwise bring it to the left.
    const QTransform toSide = QTransform().translate(middle.x(), middle.y()).rotate(side.turn);
    return toSide.mapRect(QRectF(QPointF(-hand.width() / 2, reach), hand));
}

void FreeSide::choose(const QRectF& place, const QSizeF& hand, bool round) {
    const auto* canvas = qobject_cast<QQuickItem*>(object());
    if (!canvas || !canvas->window()) return;
    QList<QRectF> words;
    collectWords(*canvas->window()->contentItem(), *canvas, words);
    const QRectF screen = canvas->mapRectFromScene(canvas->window()->contentItem()->boundingRect());
    const auto loss = [&](const Side& side) {
        // The player must see the hand, so what lies outside of the window counts more than a hidden word.
        constexpr double weightOutside = 4;
        const QRectF area = handAt(side, place, hand);
        double sum = weightOutside * (sizeOf(area) - sizeOf(area & screen));
        for (const QRectF& word : words)
            sum += sizeOf(area & word);
        return sum;
    };
    const std::vector<Side> sides = sidesOf(place, hand, round);
    const Side best = *std::ranges::min_element(sides, {}, loss);
    if (std::exchange(_side, best) != best) emit changed();
}

}
