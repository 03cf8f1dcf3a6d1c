#include "server/Endpoint.h"

#include <QDateTime>

namespace Quillmere {

namespace {

QByteArray time(const Call& call) { return success({{"time", call.server.settings.now().toMSecsSinceEpoch()}}); }

QByteArray version(const Call&) { return success({{"version", GAME_VERSION}}); }

QByteArray authorizedGet(const Call& call) { return success({{"tokenData", call.token}}); }

constexpr Endpoint statusRows[] = {
    {"GET", "/time", Caller::Anyone, time},
    {"GET", "/version", Caller::Anyone, version},
    {"GET", "/version/authorizedGet", Caller::Player, authorizedGet},
};

}

std::span<const Endpoint> statusEndpoints() { return statusRows; }

}
