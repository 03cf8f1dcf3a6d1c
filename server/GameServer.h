#pragma once

#include "server/HttpServer.h"

#include <QString>
#include <future>
#include <thread>

namespace Quillmere {

/// The server that the game brings along: accounts, saved games, configuration and texts.
/// It runs on a thread of its own and listens on the loopback address only,
/// since user ids, PINs and tokens travel in the clear.
class GameServer {
public:
    struct Settings {
        /// Holds the server's database.
        QString folder;
        /// 0 takes the port of the last time, or any free one.
        quint16 port = 0;
        std::chrono::seconds tokenLife = std::chrono::years(10);
        HttpLimits limits = {};
    };

    /// Returns at once, so that the game can go on starting meanwhile.
    explicit GameServer(const Settings& settings);
    /// Stores what has arrived before it ends.
    ~GameServer();

    /// Waits until the server answers. Throws when the port is taken or the folder can't be used.
    quint16 port() const { return _http.get()->port(); }

private:
    std::shared_future<HttpServer*> _http;
    std::jthread _thread;
};

/// Runs the server without the game, until the process ends. Returns its exit code.
int runGameServer(int argc, char** argv, GameServer::Settings settings = {.folder = {}, .port = 7070});

}
