#pragma once

#include "server/Allowance.h"

namespace Quillmere {

/// Slows down guessing a PIN: after a few wrong ones, a sender gets one try every few seconds for an account. This does
/// not lock out the owner, who sends from another address. The tries of all senders together are limited too, so that
/// guessing takes years.
class LoginBrake {
public:
    /// Counts a login and returns `isRight`, or refuses with 429 while the sender has to wait. Call it only for
    /// accounts that exist.
    bool attempt(const QString& account, const QByteArray& sender, bool isRight);

private:
    Allowances _ofOneSender{{5, std::chrono::seconds(3)}}, _ofAll{{300, std::chrono::milliseconds(100)}};
};

}
