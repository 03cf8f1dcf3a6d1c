#pragma once

#include "app/testing/Pupil.h"
#include "rewards/dailybonus/DailyBonusCard.h"
#include "rewards/offline/OfflineTimePopupViewModel.h"

#include <source_location>

namespace Quillmere {

/// A simulated player who pursues a goal and handles interruptions by the game: follows tutorial steps, collects
/// earnings, closes the card of a new day, and scrolls to hidden controls.
struct Traveller : Pupil {
    /// The things to tap in their order: a button by its text, icon, price or look, or a building or town by the key of
    /// its screen position.
    using Way = QStringList;

    /// Throws when the goal is not reached, so that a chapter ends where it fails.
    void pursue(const Way& way, const std::function<bool()>& isThere,
                std::source_location caller = std::source_location::current()) {
        std::optional<Move> planned;
        const bool hasArrived = waitFor([&] {
            if (!game->isPlaying()) return false;
            if (isThere()) return true;
            // Panels slide in and the camera glides, so only things that no longer move are tapped.
            const auto former = std::exchange(planned, nextMove(way));
            if (planned && former && planned->isLike(*former)) make(*std::exchange(planned, std::nullopt));
            watch(120, 2);
            return false;
        });
        if (hasArrived) return;
        throw std::runtime_error(QString("line %1: lost on the way [%2], lesson [%3]")
                                     .arg(caller.line())
                                     .arg(way.join(", "), lesson())
                                     .toStdString());
    }
    /// Closes everything above the town or the map.
    void leave(std::source_location caller = std::source_location::current()) {
        pursue(
            {"close", "Stay"}, [&] { return isFree(); }, caller);
    }

private:
    struct Move {
        QString name;
        QPointF place;
        /// The distance of the drag; the move is a tap when it is zero.
        QPointF drag = {};

        bool isLike(const Move& other) const {
            return name == other.name && (place - other.place + drag - other.drag).manhattanLength() < 4;
        }
    };

    void make(const Move& move) {
        qInfo("traveller: %s %s", move.drag.isNull() ? "taps" : "looks for", qPrintable(move.name));
        move.drag.isNull() ? tap(move.place, 15, 100) : drag(move.place, move.drag, 150);
    }

    std::optional<Move> nextMove(Way way) {
        if (shownLesson()) {
            const auto place = shownPlace();
            return place ? std::optional(Move{lesson(), *place}) : std::nullopt;
        }
        if (shown<OfflineTimePopupViewModel>()) way << "Collect";
        if (shown<DailyBonusCard>()) way.prepend("close");
        for (const QString& name : way | std::views::reverse)
            if (const auto move = moveTo(name)) return move;
        return std::nullopt;
    }
    std::optional<Move> moveTo(const QString& name) {
        const QList<QQuickItem*> buttons = findAll(screen(), name);
        for (const QQuickItem* button : buttons)
            if (isInReach(*button)) return Move{name, centreOf(*button)};
        for (const QQuickItem* button : buttons)
            if (const QQuickItem* list = listThatHides(*button))
                return bringTo(centreOf(*list), name, centreOf(*button));
        return isFree() ? moveInWorld(name) : std::nullopt;
    }
    std::optional<Move> moveInWorld(const QString& key) {
        const auto& positions = base().get<ScreenPositionsRepository>();
        if (!positions.HasKey(key)) return std::nullopt;
        const QPointF place = positions.GetPosition(key).ScreenPosition.toPointF();
        const auto isOpen = [&](QPointF point) {
            return screen().boundingRect().adjusted(20, 20, -20, -20).contains(point) &&
                   !base().get<Input>().isOverInterface(QVector2D(point));
        };
        if (isOpen(place)) return Move{key, place};
        for (const double height : {0.45, 0.35, 0.55})
            if (const QPointF grip(screen().width() / 2, screen().height() * height); isOpen(grip))
                return bringTo(grip, key, place);
        return std::nullopt;
    }
    Move bringTo(QPointF grip, const QString& name, QPointF place) {
        const QPointF way = grip - place;
        const double longest = 0.45 * std::min(screen().width(), screen().height());
        return {name, grip, way * std::min(1.0, longest / std::hypot(way.x(), way.y()))};
    }
    /// The list in which the button is scrolled out of sight, unless something lies over that list.
    QQuickItem* listThatHides(const QQuickItem& button) {
        for (QQuickItem* list = button.parentItem(); list; list = list->parentItem()) {
            if (!list->inherits("QQuickFlickable") || list->contains(list->mapFromScene(centreOf(button)))) continue;
            const QQuickItem* top = controlAt(screen(), centreOf(*list));
            const bool isUncovered = top && (list->isAncestorOf(top) || top->parentItem()->isAncestorOf(list));
            return isUncovered ? list : nullptr;
        }
        return nullptr;
    }
};

}
