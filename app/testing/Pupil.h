#pragma once

#include "app/testing/PlayedGame.h"
#include "progression/tutorial/TutorialFingerViewModel.h"

namespace Quillmere {

/// A played game with the tutorial.
struct Pupil : PlayedGame {
    Pupil() { isPupil = true; }

    TutorialsData& lessons() { return *kingdom().TutorialsData; }
    QString lesson() {
        const auto& shown = lessons().QueuedTutorials();
        return shown.empty() ? QString() : shown.back()->TemplateID;
    }
    bool isOver(const QString& id) {
        return std::ranges::any_of(lessons().TutorialDatas,
                                   [&](const auto& step) { return step->TemplateID == id && step->Solved; });
    }
    /// The look of the visible tutorial step.
    QQuickItem* shownLesson() {
        QQuickItem* look = nullptr;
        forEachBelow(screen(), [&](QObject& below) {
            const auto* step = qobject_cast<TutorialViewModel*>(&below);
            if (step && step->object()->property("shown").toBool()) look = qobject_cast<QQuickItem*>(step->object());
        });
        return look;
    }
    /// The place that the player must tap: under the pointing hand, or on the tick of a text that is only to be read.
    std::optional<QPointF> shownPlace() {
        QQuickItem* look = shownLesson();
        if (!look) return std::nullopt;
        if (const QQuickItem* tick = find(*look, "check")) return centreOf(*tick);
        const auto* finger = findBelow<TutorialFingerViewModel>(look);
        const QRectF target = finger ? finger->property("target").toRectF() : QRectF();
        if (target.isEmpty()) return std::nullopt;
        return qobject_cast<QQuickItem*>(finger->object())->mapToScene(target.center());
    }
};

}
