#pragma once

#include "server/Endpoint.h"

namespace Quillmere {

/// Creates an account and returns its id.
QString createAccount(const Call& call, const QString& locale);
/// Changes a profile by the members of the request's body. Empty members change nothing. Refuses banned addresses and
/// profiles.
void changeProfile(const Call& call, const QString& id);
/// Records the login, and returns the answer to it: a new token, and the PIN.
QByteArray welcome(const Call& call, const QString& id);
QByteArray refreshToken(const Call& call);

}
