#pragma once

#include "server/GameServer.h"

#include <optional>

namespace Quillmere {

class Preferences;

/// The server that this game plays on: one of its own, unless the preference "server" names another.
/// The game looks after its own server from within the process. On another one those operations do nothing.
/// They throw when the database cannot be read or written.
class ServerInUse {
public:
    struct Account {
        QString id, pin;
    };

    ServerInUse(const Preferences& preferences, const ServerSettings& own);

    /// Waits until the game's own server answers. Empty when it could not start, which is logged.
    QString url() const;
    bool isOwn() const { return _own.has_value(); }
    /// Whether the game's own server had failed to start, and runs now.
    bool startAgain();
    /// From the next restart of the game on, whatever the preferences name.
    void useOwn();

    void nameOperator(const QString& account) const;

    /// The account that the game last played with.
    std::optional<Account> owner() const;
    /// The game has read the save of this account, and opens with it. Whatever cannot be copied is only logged.
    void draftGoodCopy(const QString& account) const;
    /// The game has opened: the draft is the state to return to after damage.
    void keepGoodCopy() const;
    /// Whether there was a sound copy.
    bool returnToCopy() const;
    /// Puts the database aside.
    void beginAnew() const;
    ServerDatabase::Repair takeRepair() const;

private:
    void inOwn(const std::function<void(const ServerState&)>& work) const;
    bool isRunning() const;

    QString _other;
    const ServerSettings _settings;
    std::optional<GameServer> _own;
};

}
