#include "server/Endpoint.h"
#include "server/RawJson.h"

#include <QJsonArray>
#include <nlohmann/json.hpp>

namespace Quillmere {

namespace {

/// One value a player stored under a key.
struct Save {
    QString id;
    QByteArray value;
};

Save find(const Call& call, const QString& key) {
    const auto rows =
        call.server.database.run("SELECT id, value FROM saves WHERE account = ? AND key = ?", {call.account, key});
    if (rows.isEmpty()) throw Refusal(404, "Nothing is stored under this key.");
    return {rows.first().value("id").toString(), rows.first().value("value").toByteArray()};
}

void store(const Call& call, const QString& key, const QByteArray& value) {
    if (value.isEmpty() || value == "null") throw Refusal(400, "There is nothing to store.");
    call.server.database.run("INSERT INTO saves (account, key, value) VALUES (?, ?, ?) "
                             "ON CONFLICT (account, key) DO UPDATE SET value = excluded.value",
                             {call.account, key, value});
}

QString keyOf(const QJsonObject& request) {
    const QString key = request["key"].toString();
    if (key.isEmpty()) throw Refusal(400, "The key is missing.");
    return key;
}

QByteArray saveGame(const Call& call) {
    const QString key = keyOf(call.json());
    store(call, key, rawMember(call.body, "saveGame").toByteArray());
    return success({{"modifiedCount", 1}, {"key", key}});
}

QByteArray loadGame(const Call& call) {
    const QString key = call.parameter("key");
    const Save save = find(call, key);
    return withRawMember(success({{"id", save.id}, {"key", key}}), "saveGame", save.value);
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
    const Save save = find(call, call.parameter("key"));
    QByteArray entries = "{}";
    for (const QString& name : call.parameter("values").split(','))
        if (const QByteArrayView value = rawMember(save.value, name.toUtf8()); !value.isNull())
            entries = withRawMember(entries, name.toUtf8(), value);
    return withRawMember(success(), "entries", entries);
}

QByteArray updateValues(const Call& call) {
    const QString key = keyOf(call.json());
    try {
        const auto patch = nlohmann::ordered_json::parse(rawMember(call.body, "patchJson"));
        const nlohmann::ordered_json old{{"saveGame", nlohmann::ordered_json::parse(find(call, key).value)}};
        store(call, key, QByteArray::fromStdString(old.patch(patch).at("saveGame").dump()));
        return success({{"updatedValues", qint64(patch.size())}});
    } catch (const nlohmann::json::exception&) {
        throw Refusal(400, "The patch does not fit.");
    }
}

constexpr Endpoint saveGameRows[] = {
    {"POST", "/savegame", Caller::Player, saveGame},
    {"GET", "/savegame", Caller::Player, loadGame},
    {"DELETE", "/savegame", Caller::Player, deleteGame},
    {"GET", "/savegame/values", Caller::Player, loadValues},
    {"POST", "/savegame/values", Caller::Player, updateValues},
};

}

std::span<const Endpoint> saveGameEndpoints() { return saveGameRows; }

}
