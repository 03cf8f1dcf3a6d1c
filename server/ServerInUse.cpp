#include "server/ServerInUse.h"

#include "engine/device/Log.h"
#include "engine/storage/Preferences.h"

namespace Quillmere {

ServerInUse::ServerInUse(const DataFolder& folder, const Preferences& preferences)
    : _other(preferences.read("server")) {
    if (_other.isEmpty()) _own.emplace(GameServer::Settings{.folder = folder.path("server")});
}

QString ServerInUse::url() const {
    if (!_own) return _other;
    try {
        return QStringLiteral("http://127.0.0.1:%1").arg(_own->port());
    } catch (const std::exception& error) {
        Log::error(QStringLiteral("The game's own server cannot start: ") + error.what());
        return {};
    }
}

}
