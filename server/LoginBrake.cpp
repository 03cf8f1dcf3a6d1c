#include "server/LoginBrake.h"

#include "server/HttpServer.h"

namespace Quillmere {

bool LoginBrake::attempt(const QString& account, bool isRight) {
    constexpr int freeTries = 5;
    constexpr std::chrono::seconds pause(3);
    const Failures failures = _failures.value(account);
    if (failures.count >= freeTries && Time::now() - failures.last < pause)
        throw Refusal(429, "Too many wrong tries. Wait a moment.");
    if (isRight)
        _failures.remove(account);
    else
        _failures.insert(account, {std::min(failures.count + 1, freeTries), Time::now()});
    return isRight;
}

}
