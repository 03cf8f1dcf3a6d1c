#pragma once

#include "server/GameServer.h"

#include <optional>

namespace Quillmere {

class DataFolder;
class Preferences;

/// The server that this game plays on: one of its own, unless the preference "server" names another.
class ServerInUse {
public:
    ServerInUse(const DataFolder& folder, const Preferences& preferences);

    /// Waits until the game's own server answers. Empty when it could not start, which is logged.
    QString url() const;
    bool isOwn() const { return _own.has_value(); }

private:
    QString _other;
    std::optional<GameServer> _own;
};

}
