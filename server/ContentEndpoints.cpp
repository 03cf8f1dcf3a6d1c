#include "server/Endpoint.h"
#include "server/RawJson.h"

#include <QJsonArray>
#include <QJsonDocument>

namespace Quillmere {

namespace {

QJsonObject date(const Call& call) {
    return {{"date", call.server.content.textsDate()}, {"timezone", "UTC"}, {"timezone_type", "3"}};
}

/// The version in use. A pushed configuration is used until the shipped one or the server's address changes, for it was
/// checked against both.
Version activeVersion(const Call& call) {
    const Version& shipped = call.server.content.version();
    const auto pushed =
        call.server.database.run("SELECT version FROM configurations WHERE replaces = ?", {shipped.ToString()});
    return pushed.isEmpty() ? shipped : Version::FromString(pushed.first().value("version").toString());
}

QJsonObject versionRecord(const Call& call) {
    const Version version = activeVersion(call);
    return {
        {"id", "1"},
        {"version", version.ToString()},
        {"active", true},
        {"last_config_modification", date(call)},
        {"last_config_modified_hash", ""},
        {"last_translation_modification", date(call)},
        {"major_version", version.major},
        {"minor_version", version.minor},
        {"patch_version", version.increment},
    };
}

QByteArray versions(const Call& call) {
    return QJsonDocument(QJsonArray{versionRecord(call)}).toJson(QJsonDocument::Compact);
}

bool isCurrent(const Call& call) { return call.path.last() == activeVersion(call).ToString(); }

/// Answers null for an unknown version, for games ask with this whether their version is still in use.
QByteArray versionInUse(const Call& call) {
    return isCurrent(call) ? QJsonDocument(versionRecord(call)).toJson(QJsonDocument::Compact) : "null";
}

QByteArray configuration(const Call& call) {
    if (call.path.last() == call.server.content.version().ToString()) return call.server.content.configuration();
    const auto pushed =
        call.server.database.run("SELECT document FROM configurations WHERE version = ?", {call.path.last()});
    if (pushed.isEmpty()) throw Refusal(404, "There is no such configuration.");
    return pushed.first().value("document").toByteArray();
}

QByteArray texts(const Call& call) {
    const QJsonObject answer{{"last_modified", date(call)}, {"used_branches", ""}, {"lastLanguageCode", ""}};
    return withRawMember(QJsonDocument(answer).toJson(QJsonDocument::Compact), "content", call.server.content.texts());
}

constexpr Endpoint contentRows[] = {
    {"GET", "/api/project/*/versions", Caller::Anyone, versions},
    {"GET", "/api/project/get/*/config/*/meta", Caller::Anyone, versionInUse},
    {"GET", "/api/project/*/config/Config/*", Caller::Anyone, configuration},
    {"GET", "/api/project/all/*/*", Caller::Anyone, texts},
};

}

std::span<const Endpoint> contentEndpoints() { return contentRows; }

}
