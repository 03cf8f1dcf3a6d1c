#pragma once

#include <QHash>
#include <QString>
#include <chrono>

namespace Quillmere {

/// Makes guessing a PIN slow: after a few wrong ones, an account takes one try every few seconds.
class LoginBrake {
public:
    /// Gives `isRight` back, or refuses with 429 while the account has to wait. It remembers every name that has
    /// failed, so ask only for names that exist.
    bool attempt(const QString& account, bool isRight);

private:
    using Time = std::chrono::steady_clock;

    struct Failures {
        int count = 0;
        Time::time_point last;
    };

    QHash<QString, Failures> _failures;
};

}
