/*
 * Refuses a login while either allowance is used up, even with the right PIN, and takes from both
 * only for a wrong one.
 */
#include "server/LoginBrake.h"

#include "server/HttpServer.h"

namespace Quillmere {

bool LoginBrake::attempt(const QString& account, const QByteArray& sender, bool isRight) {
    const QByteArray id = account.toUtf8(), idAndSender = id + ' ' + sender;
    if (!_ofOneSender.allows(idAndSender) || !_ofAll.allows(id))
        throw Refusal(429, "Too many wrong tries. Wait a moment.");
    if (isRight) return true;
    _ofOneSender.take(idAndSender);
    _ofAll.take(id);
    return false;
}

}
