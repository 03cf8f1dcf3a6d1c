#pragma once

#include "online/account/BackendUserService.h"
#include "online/backend/AuthService.h"
#include "online/seasons/SeasonBackend.h"
#include "online/testing/TestDevice.h"

namespace Quillmere {

/// A device with an account of its own, which takes part in the seasons of a server.
struct SeasonPlayer : TestDevice {
    explicit SeasonPlayer(int port) : TestDevice(port) {
        const LoginResponse account = run(get<AuthService>().CreataAccount("en"));
        id = get<JWTUtil>().GetTokenData()->userId;
        get<BackendUserService>().SaveUserCredentials(get<BackendUser>(), id, QString::number(account.pin), {});
    }

    SeasonBackend& seasons() { return get<SeasonBackend>(); }
    Season current() { return run(seasons().GetCurrentSeason()).seasons->at(0); }
    void give(int score, int season = 1) { run(seasons().AddScore(season, score)); }
    /// Adds a season as an operator. Start and end are seconds from now. Without `reward` it has the rewards of the
    /// current season.
    void push(int season, double start, double end, const QString& reward = {}) {
        const double now = double(QDateTime::currentMSecsSinceEpoch());
        run(seasons().UpdateSeason(season, now + start * 1000, now + end * 1000,
                                   reward.isEmpty() ? current().reward : reward));
    }

    QString id;
};

}
