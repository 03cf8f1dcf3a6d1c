/*
 * Gives the answers of a platform without services: refusals, empty lists and NotSignedIn. They
 * pass through answerLater(), so a caller never gets its answer while it is still making the
 * request.
 */
#include "engine/platform/GameServices.h"

#include <QTimer>

namespace Quillmere {

namespace {

template<class... Args>
void answerLater(const Delegate<Args...>& answer, std::decay_t<Args>... values) {
    // Captures copies, since the answer may take references and the caller's values are gone by
    // then. As Args follows from the delegate alone, callers can pass {} for an empty value.
    QTimer::singleShot(0, [=] {
        // The listener may have ended between the request and this moment.
        if (!answer.over()) answer(values...);
    });
}

}

void GameServices::signIn(Delegate<bool, const QString&> answer) {
    answerLater(answer, false, "This platform has no game services");
}

void GameServices::loadAchievements(Delegate<const QList<PlatformAchievement>&> answer) { answerLater(answer, {}); }

void GameServices::loadAchievementDescriptions(Delegate<const QList<PlatformAchievementDescription>&> answer) {
    answerLater(answer, {});
}

void GameServices::reportAchievement(const QString&, double, Delegate<bool> answer) { answerLater(answer, false); }

void GameServices::incrementAchievement(const QString&, int, Delegate<bool> answer) { answerLater(answer, false); }

void GameServices::openSavedGame(const QString&, Delegate<Status, const SavedGame&> answer) {
    answerLater(answer, Status::NotSignedIn, {});
}

void GameServices::readSavedGame(const SavedGame&, Delegate<Status, const QByteArray&> answer) {
    answerLater(answer, Status::NotSignedIn, {});
}

void GameServices::commitSavedGame(const SavedGame&, const QByteArray&, double, const QString&,
                                   Delegate<Status, const SavedGame&> answer) {
    answerLater(answer, Status::NotSignedIn, {});
}

}
