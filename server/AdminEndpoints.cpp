/*
 * Serves the requests of administration: setting up the administrator and logging in, creating and
 * deleting accounts, listing and lifting bans, and changing a player's save. The handlers take
 * their input from the query or the JSON body, work on the server's database, and return an answer
 * or throw a Refusal with the HTTP status. The table at the end binds them to a method, a path and
 * the kind of caller.
 */
#include "engine/storage/Folder.h"
#include "server/AccountEndpoints.h"
#include "server/GameServer.h"
#include "server/ServerSecrets.h"

#include <QDateTime>
#include <QJsonArray>

namespace Quillmere {

namespace {

/// Creates the only administrator. Anyone may call this, for the PIN is only written to a file in the server's folder.
QByteArray createAdministrator(const Call& call) {
    if (!call.server.database.setting("administrator").isNull())
        throw Refusal(403, "There is an administrator already.");
    const QString id = createAccount(call, "");
    setOperator(call.server.database, id, true);
    // This setting makes later calls fail with 403, and tells adminLogin which account's PIN to
    // expect.
    call.server.database.setSetting("administrator", id);
    DataFolder(call.server.settings.folder)
        .write(AdministratorPinFile, QByteArray::number(call.server.tokens.pin(id)), DataFolder::Readers::Nobody);
    return success();
}

QByteArray adminLogin(const Call& call) {
    const QJsonObject request = call.json();
    const QString id = call.server.database.setting("administrator").toString();
    // Before an administrator exists the id is empty, so the query finds no operator and the login
    // fails.
    const bool isKnown = request["userName"] == AdministratorName &&
                         !call.server.database.run("SELECT 1 FROM operators WHERE account = ?", {id}).isEmpty();
    // The PIN is compared as text, so the request must send it as a JSON string; a number would
    // read as an empty text.
    const bool isRight =
        isSameSecret(request["pin"].toString().toUtf8(), QByteArray::number(call.server.tokens.pin(id)));
    // A wrong PIN is also passed to attempt, which has the last word; an unknown name never gets
    // that far.
    if (!isKnown || !call.server.logins.attempt(id, call.request.sender(), isRight))
        throw Refusal(401, "The name or the PIN is wrong.");
    return welcome(call, id);
}

QByteArray createForPlayer(const Call& call) {
    const QString id = createAccount(call, "");
    changeProfile(call, id);
    return welcome(call, id);
}

QByteArray deleteUser(const Call& call) {
    const QString id = call.parameter("userId");
    const bool ban = call.query.queryItemValue("ban") == u"true";
    // The ban copies its data from the account's row, so it must come before the deletion. For an
    // unknown id it inserts nothing, and the deletion below then leads to the 404.
    if (ban)
        call.server.database.run("INSERT INTO bans (userId, banTime, socialContext, socialProfileId, email) "
                                 "SELECT id, ?, socialContext, socialProfileId, email FROM accounts WHERE id = ?",
                                 {QDateTime::currentMSecsSinceEpoch(), id});
    call.server.database.run("DELETE FROM accounts WHERE id = ?", {id});
    if (!call.server.database.changed()) throw Refusal(404, "There is no such account.");
    return success({{"deleted", true}, {"userId", id}, {"banned", ban}});
}

QByteArray bannedUsers(const Call& call) {
    constexpr int mostBans = 1000;
    // A negative LIMIT means no limit in SQLite, hence the clamp: -1 gives 0 rows and 5000 gives
    // 1000. A text that is no number reads as 0, as does a missing "from".
    const int limit = call.query.hasQueryItem("limit") ? call.parameter("limit").toInt() : mostBans;
    QJsonArray bans;
    for (const QSqlRecord& row :
         call.server.database.run("SELECT * FROM bans ORDER BY id LIMIT ? OFFSET ?",
                                  {std::clamp(limit, 0, mostBans), call.query.queryItemValue("from").toInt()})) {
        QJsonObject ban{{"_id", row.value("id").toString()}, {"banTime", row.value("banTime").toLongLong()}};
        for (const char* name : {"userId", "socialContext", "socialProfileId", "email"})
            ban[name] = row.value(name).toString();
        bans.append(ban);
    }
    return success({{"bannedUsers", bans}});
}

QByteArray deleteBan(const Call& call) {
    // The first column with a value decides alone: with both userId and email given, the email is
    // ignored. SQL cannot bind a column's name, so it is joined into the statement, and must come
    // from this fixed list.
    for (const QString column : {"userId", "socialProfileId", "email"}) {
        // An empty value would match all bans without this value, and lift them.
        if (call.query.queryItemValue(column).isEmpty()) continue;
        call.server.database.run("DELETE FROM bans WHERE " + column + " = ?", {call.parameter(column)});
        return success({{"deletedEntries", call.server.database.changed()}});
    }
    throw Refusal(400, "A part of the query is missing.");
}

QByteArray patchSaveOfPlayer(const Call& call) { return patchSave(call, call.parameter("userId")); }

// The first two rows are open to anyone because there is no operator's token to show before the
// first login.
constexpr Endpoint adminRows[] = {
    {"POST", "/admin/createDefaultAccount", Caller::Anyone, createAdministrator},
    {"POST", "/admin/login", Caller::Anyone, adminLogin},
    {"GET", "/admin/refreshtoken", Caller::Operator, refreshToken},
    {"POST", "/admin/createAccount", Caller::Operator, createForPlayer},
    {"DELETE", "/admin/deleteUser", Caller::Operator, deleteUser},
    {"GET", "/admin/getBannedUsers", Caller::Operator, bannedUsers},
    {"DELETE", "/admin/deleteBan", Caller::Operator, deleteBan},
    {"POST", "/admin/values", Caller::Operator, patchSaveOfPlayer},
};

}

std::span<const Endpoint> adminEndpoints() { return adminRows; }

}
