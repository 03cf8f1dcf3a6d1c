#include "server/Endpoint.h"
#include "server/JsonPatch.h"
#include "server/RawJson.h"

#include <QHash>

namespace Quillmere {

namespace {

/// One value a player stored under a key.
struct Save {
    QString id;
    QByteArray value;
    /// The sitting that owns it, if one does.
    QString sitting = {};
};

Save find(const Call& call, const QString& account, const QString& key) {
    const auto rows =
        call.server.database.run("SELECT id, value, sitting FROM saves WHERE account = ? AND key = ?", {account, key});
    if (rows.isEmpty()) throw Refusal(404, "Nothing is stored under this key.");
    const QSqlRecord& row = rows.first();
    return {row.value("id").toString(), row.value("value").toByteArray(), row.value("sitting").toString()};
}

/// Limits the number of keys, so that a single player cannot fill the disk. Games use two.
bool mayUseKey(const Call& call, const QString& account, const QString& key) {
    constexpr qsizetype mostKeys = 4;
    const auto used = call.server.database.run("SELECT key FROM saves WHERE account = ?", {account});
    const auto isKey = [&](const QSqlRecord& row) { return row.value("key") == key; };
    return used.size() < mostKeys || std::ranges::any_of(used, isKey);
}

/// The sitting that the request names, or an empty text. A null QString would become the NULL of the database.
QString sittingOf(const Call& call) { return QString("") + QString::fromLatin1(call.header("Sitting").left(64)); }

void store(const Call& call, const QString& account, const QString& key, const QByteArray& value) {
    if (value.isEmpty() || value == "null") throw Refusal(400, "There is nothing to store.");
    if (!mayUseKey(call, account, key)) throw Refusal(403, "This account has as many keys as it may have.");
    call.server.database.run(
        "INSERT INTO saves (account, key, value, savedBy) VALUES (?, ?, ?, ?) "
        "ON CONFLICT (account, key) DO UPDATE SET value = excluded.value, savedBy = excluded.savedBy",
        {account, key, value, sittingOf(call)});
}

/// Returns the body's member "key". Also checks that the whole body is valid JSON, as RawJson.h requires.
QString keyOf(const QByteArray& body) {
    if (!isStandardJson(body)) throw Refusal(400, "The body is no JSON.");
    const QByteArrayView text = rawMember(body, "key");
    const QString key = text.size() <= 256 ? QString::fromUtf8(rawText(text).value_or(QByteArray())) : QString();
    if (key.isEmpty()) throw Refusal(400, "The key is missing.");
    return key;
}

/// Makes a sitting the owner of a game, so that the game that was left open on another device cannot overwrite newer
/// progress. The first versions of the game name no sitting: they can always save, and the games that they load have no
/// owner.
void takeOver(const Call& call, const Save& save) {
    const QString sitting = sittingOf(call);
    call.server.database.run("UPDATE saves SET sitting = ? WHERE id = ? AND ifnull(sitting, '') != ?",
                             {sitting, save.id, sitting});
}

/// Refuses to take a game over from another owner than the sitting has seen when it looked. The network can deliver
/// such a request long after the player has closed that game and gone on with another device.
void checkOwner(const Call& call, const Save& save) {
    const QString seen = QString::fromLatin1(call.header("Owner"));
    if (!seen.isEmpty() && save.sitting != seen && save.sitting != sittingOf(call))
        throw Refusal(409, "Another device has taken this game over.");
}

/// Refuses the saves of a sitting that is not the owner. The first versions of the game name no sitting.
void checkSitting(const Call& call, const QString& key) {
    const QString sitting = sittingOf(call);
    const auto others = call.server.database.run("SELECT 1 FROM saves WHERE account = ? AND key = ? AND sitting != ?",
                                                 {call.account, key, sitting});
    if (!sitting.isEmpty() && !others.isEmpty()) throw Refusal(409, "Another device has gone on with this game.");
}

/// Whether the network delivers this save after a newer one of the same sitting. Only the saves of one sitting are
/// numbered through: each counts its own.
bool isOvertaken(const Call& call, const QString& key, QByteArrayView document) {
    const QString sitting = sittingOf(call);
    if (sitting.isEmpty()) return false;
    const auto numberOf = [](QByteArrayView save) { return rawMember(save, "Increment").toLongLong(); };
    const auto rows = call.server.database.run("SELECT value FROM saves WHERE account = ? AND key = ? AND savedBy = ?",
                                               {call.account, key, sitting});
    return !rows.isEmpty() && numberOf(document) < numberOf(rows.first().value("value").toByteArray());
}

QByteArray saveGame(const Call& call) {
    const QString key = keyOf(call.body);
    const QByteArrayView document = rawMember(call.body, "saveGame");
    checkSitting(call, key);
    // No failure, for the newer save holds all that this one does. Games send two at once, and wait for both.
    if (isOvertaken(call, key, document)) return success({{"modifiedCount", 0}, {"key", key}});
    store(call, call.account, key, document.toByteArray());
    return success({{"modifiedCount", 1}, {"key", key}});
}

QByteArray loadGame(const Call& call) {
    const QString key = call.parameter("key");
    const Save save = find(call, call.account, key);
    QJsonObject answer{{"id", save.id}, {"key", key}};
    // A game that only looks may be unable to open the save. It loads it once more when it has succeeded.
    if (call.query.hasQueryItem("look")) {
        answer["owner"] = save.sitting;
    } else {
        checkOwner(call, save);
        takeOver(call, save);
    }
    return withRawMember(success(answer), "saveGame", save.value);
}

QByteArray deleteGame(const Call& call) {
    const QString key = call.parameter("key");
    const auto deleted =
        call.server.database.run("DELETE FROM saves WHERE account = ? AND key = ? RETURNING id", {call.account, key});
    return success({{"id", deleted.isEmpty() ? "" : deleted.first().value("id").toString()},
                    {"deletedEntries", deleted.size()},
                    {"key", key}});
}

QByteArray loadValues(const Call& call) {
    const Save save = find(call, call.account, call.parameter("key"));
    const QByteArrayList names = call.parameter("values").toUtf8().split(',');
    QHash<QByteArrayView, RawEntry> wanted;
    for (const QByteArray& name : names)
        wanted.insert(name, {});
    for (RawEntries members(save.value); const auto member = members.next();)
        if (const auto place = wanted.find(member->name); place != wanted.end() && !member->name.isNull())
            *place = *member;
    QByteArrayList entries;
    for (const QByteArray& name : names)
        if (const RawEntry member = wanted.take(name); !member.value.isNull())
            entries << '"' + name + "\":" + member.value.toByteArray();
    return withRawMember(success(), "entries", '{' + entries.join(',') + '}');
}

QByteArray updateValues(const Call& call) { return patchSave(call, call.account); }

constexpr std::size_t largestSave = HttpLimits().body;

constexpr Endpoint saveGameRows[] = {
    {"POST", "/savegame", Caller::Player, saveGame, Served::Always, largestSave},
    {"GET", "/savegame", Caller::Player, loadGame},
    {"DELETE", "/savegame", Caller::Player, deleteGame},
    {"GET", "/savegame/values", Caller::Player, loadValues},
    {"POST", "/savegame/values", Caller::Player, updateValues, Served::Always, 1024 * 1024},
};

}

QByteArray patchSave(const Call& call, const QString& account) {
    const QString key = keyOf(call.body);
    QByteArray document = withRawMember("{}", "saveGame", find(call, account, key).value);
    const auto operations = applyJsonPatch(document, rawMember(call.body, "patchJson"), largestSave);
    if (!operations) throw Refusal(400, "The patch does not fit.");
    store(call, account, key, rawMember(document, "saveGame").toByteArray());
    return success({{"updatedValues", *operations}});
}

std::span<const Endpoint> saveGameEndpoints() { return saveGameRows; }

}
