#include "core/templates/ConfigCheck.h"
#include "engine/data/GeneralForm.h"
#include "server/ChatRooms.h"
#include "server/Endpoint.h"
#include "server/RawJson.h"

namespace Quillmere {

namespace {

/// The document as games will get it. Its backend address is always that of this server, for otherwise a push could
/// send every player's PIN to another one.
QByteArray checkedDocument(const Call& call, const Version& version, const QByteArray& data) try {
    auto config = std::make_unique<Config>();
    readJson(data, *config);
    config->configVersion = version;
    config->backendConfig = fromJson<BackendConfig>(rawMember(call.server.content.configuration(), "backendConfig"));
    checkConfig(*config, WorldTemplates::read());
    return toJson(*config);
} catch (const std::exception& fault) {
    throw Refusal(400, fault.what());
}

QByteArray publish(const Call& call, const Version& version, const QByteArray& data) {
    const Version& shipped = call.server.content.version();
    if (std::min({version.major, version.minor, version.increment}) < 0) throw Refusal(400, "The version is negative.");
    if (std::pair(version.major, version.minor) > std::pair(shipped.major, shipped.minor))
        throw Refusal(400, "This version needs a newer game.");
    const QByteArray document = checkedDocument(call, version, data);

    ServerDatabase& database = call.server.database;
    const auto others = database.run("SELECT 1 FROM configurations WHERE version = ? AND document != ?",
                                     {version.ToString(), document});
    if (version == shipped || !others.isEmpty())
        throw Refusal(409, "Another document has this version, and games that have it keep it. Take a new version.");
    database.run("UPDATE configurations SET replaces = NULL");
    database.run("INSERT OR REPLACE INTO configurations (version, document, replaces) VALUES (?, ?, ?)",
                 {version.ToString(), document, shipped.ToString()});
    call.server.chat.allowPhrasesOf(document);
    call.server.aliases.allowNamesOf(document);
    return success();
}

QByteArray formField(const QByteArray& form, const QByteArray& name) {
    for (const QByteArray& field : form.split('&'))
        if (field.startsWith(name + '='))
            return QByteArray::fromPercentEncoding(field.sliced(name.size() + 1).replace('+', ' '));
    throw Refusal(400, "A field of the form is missing.");
}

Version versionOfForm(const QByteArray& form) try {
    return Version::FromString(QString::fromUtf8(formField(form, "versionNumber")));
} catch (const std::exception&) {
    throw Refusal(400, "The version is not three numbers.");
}

QByteArray importConfiguration(const Call& call) {
    if (formField(call.body, "configName") != "Config") throw Refusal(404, "There is no such configuration.");
    return publish(call, versionOfForm(call.body), formField(call.body, "data"));
}

/// The request's single version number replaces the increment of the shipped version.
QByteArray setConfiguration(const Call& call) {
    const QJsonObject request = call.json();
    Version version = call.server.content.version();
    version.increment = request["version"].toInt(-1);
    return publish(call, version, request["data"].toString().toUtf8());
}

constexpr std::size_t largestPush = 2 * 1024 * 1024;

constexpr Endpoint configPushRows[] = {
    {"POST", "/api/project/config/import/json", Caller::Designer, importConfiguration, Served::Always, largestPush},
    {"POST", "/config/set", Caller::Designer, setConfiguration, Served::Always, largestPush},
};

}

std::span<const Endpoint> configPushEndpoints() { return configPushRows; }

}
