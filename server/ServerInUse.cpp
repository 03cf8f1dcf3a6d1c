/*
 * Decides once, from the preference "server", whether the game plays on another server or starts
 * its own, and gives out the address. Work on the database goes through inOwn(), which hands it to
 * the game's own server and skips it when there is none. The backup copy takes two calls:
 * draftGoodCopy() and later keepGoodCopy().
 */
#include "server/ServerInUse.h"

#include "engine/device/Log.h"
#include "engine/events/Guard.h"
#include "engine/storage/Preferences.h"
#include "server/Endpoint.h"

namespace Quillmere {

ServerInUse::ServerInUse(const Preferences& preferences, const ServerSettings& own)
    : _other(preferences.read("server")), _settings(own) {
    if (_other.isEmpty()) _own.emplace(_settings);
}

QString ServerInUse::url() const {
    if (!_own) return _other;
    return isRunning() ? QStringLiteral("http://127.0.0.1:%1").arg(_own->port()) : QString();
}

// Needs `_own`, so callers check that first. port() throws when the server could not start.
bool ServerInUse::isRunning() const {
    try {
        return _own->port();
    } catch (const std::exception& error) {
        Log::error(QStringLiteral("The game's own server cannot start: ") + error.what());
        return false;
    }
}

bool ServerInUse::startAgain() {
    if (!_own || isRunning()) return false;
    // emplace() destroys the failed server before it builds the new one.
    _own.emplace(_settings);
    return isRunning();
}

void ServerInUse::useOwn() {
    _other.clear();
    if (!_own) _own.emplace(_settings);
}

void ServerInUse::nameOperator(const QString& account) const {
    inOwn([&](const ServerState& server) { setOperator(server.database, account, true); });
}

std::optional<ServerInUse::Account> ServerInUse::owner() const {
    std::optional<Account> owner;
    inOwn([&](const ServerState& server) {
        const QString id = server.database.setting("owner").toString();
        // Without an owner, or when that account no longer exists, no row is found and the result
        // stays empty.
        if (!server.database.run("SELECT 1 FROM accounts WHERE id = ?", {id}).isEmpty())
            owner = {id, QString::number(server.tokens.pin(id))};
    });
    return owner;
}

void ServerInUse::draftGoodCopy(const QString& account) const {
    const auto draft = [&](const ServerState& server) {
        // The owner is written before the draft, so that the copy names the right account too.
        if (server.database.setting("owner") != account) server.database.setSetting("owner", account);
        server.database.draftCopy();
    };
    guarded([&] { inOwn(draft); });
}

void ServerInUse::keepGoodCopy() const {
    guarded([&] { inOwn([](const ServerState& server) { server.database.keepDraft(); }); });
}

bool ServerInUse::returnToCopy() const {
    bool hasReturned = false;
    inOwn([&](const ServerState& server) { hasReturned = server.database.returnToCopy(); });
    return hasReturned;
}

void ServerInUse::beginAnew() const {
    inOwn([](const ServerState& server) { server.database.beginAnew(); });
}

ServerDatabase::Repair ServerInUse::takeRepair() const {
    auto repair = ServerDatabase::Repair::None;
    inOwn([&](const ServerState& server) { repair = server.database.takeRepair(); });
    return repair;
}

// Callers pass references to their local variables, so the results keep their initial values when
// the work is skipped.
void ServerInUse::inOwn(const std::function<void(const ServerState&)>& work) const {
    if (_own) _own->inside(work);
}

}
