#pragma once

#include "server/ServerDatabase.h"
#include "server/ServerSettings.h"

#include <future>
#include <thread>

namespace Quillmere {

struct ServerState;

/// The server that ships with the game. It serves accounts, saved games, configuration and texts. It runs on a thread
/// of its own and listens on the loopback address only, since it speaks plain HTTP.
class GameServer {
public:
    using Settings = ServerSettings;

    /// Starts the server in the background and returns at once.
    explicit GameServer(const Settings& settings);
    /// Stores what has arrived before it ends.
    ~GameServer();

    /// Waits until the server answers. Throws when the port is taken or the folder can't be used.
    quint16 port() const;

    /// Does the work on the server's thread, between two requests, and waits for it. Throws what the work throws. No
    /// request can call this, so the work may have more rights than any caller.
    void inside(const std::function<void(const ServerState&)>& work) const;
    /// Throws when there is no such account.
    void nameOperator(const QString& account) const;

private:
    class Backend;

    std::shared_future<Backend*> _backend;
    std::jthread _thread;
};

/// Gives or takes the rights of an operator. Throws when there is no such account.
void setOperator(ServerDatabase& database, const QString& account, bool isOperator);

}
