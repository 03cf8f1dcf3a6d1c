#pragma once

#include "server/Allowance.h"

namespace Quillmere {

/// Makes guessing a PIN slow: after a few wrong ones, a sender gets one try every few seconds at an account. The owner,
/// who sends from elsewhere, is not kept out by that. All senders together get so many tries that guessing takes years.
class LoginBrake {
public:
    /// Gives `isRight` back, or refuses with 429 while the sender has to wait. Ask only for accounts that exist.
    bool attempt(const QString& account, const QByteArray& sender, bool isRight);

private:
    Allowances _ofOneSender{{5, std::chrono::seconds(3)}}, _ofAll{{300, std::chrono::milliseconds(100)}};
};

}
