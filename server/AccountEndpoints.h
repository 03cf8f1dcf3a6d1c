#pragma once

#include "server/Endpoint.h"

namespace Quillmere {

/// The id of a new account.
QString createAccount(const Call& call, const QString& locale);
/// Takes the parts of a profile from the body, and keeps those that it leaves empty. Refuses what is banned.
void changeProfile(const Call& call, const QString& id);
/// The answer to a login: a new token, and the PIN.
QByteArray welcome(const Call& call, const QString& id);
QByteArray refreshToken(const Call& call);

}
