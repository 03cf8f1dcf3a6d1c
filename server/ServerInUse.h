#pragma once

#include "server/GameServer.h"

#include <optional>

namespace Quillmere {

class Preferences;

/// The server that this game plays on: one of its own, unless the preference "server" names another. The functions that
/// need an account's rights or the database work only on the game's own server, and do nothing on another one. They
/// throw when the database cannot be read or written.
class ServerInUse {
public:
    struct Account {
        QString id, pin;
    };

    ServerInUse(const Preferences& preferences, const ServerSettings& own);

    /// The server's address. Waits until the game's own server answers, and is empty when it could not start, which is
    /// logged.
    QString url() const;
    bool isOwn() const { return _own.has_value(); }
    /// Starts the game's own server again if it had failed to start. Returns whether it runs now.
    bool startAgain();
    /// Uses the game's own server from the next restart of the game on, whatever the preferences say.
    void useOwn();

    void nameOperator(const QString& account) const;

    /// The account that the game last played with.
    std::optional<Account> owner() const;
    /// Drafts a backup copy of the database, once the game has read the save of this account. A failure is only logged.
    void draftGoodCopy(const QString& account) const;
    /// Makes the draft the backup copy, once the game has opened with that save.
    void keepGoodCopy() const;
    /// Replaces a damaged database by its backup copy. Returns whether there was a valid one.
    bool returnToCopy() const;
    /// Replaces the database by a new one, and keeps the old file.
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
