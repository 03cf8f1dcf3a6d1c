#include "server/Endpoint.h"

#include <QBuffer>
#include <QImage>
#include <QRegularExpression>

namespace Quillmere {

namespace {

QString socialMember(const QJsonObject& request, const char* name) {
    const QString text = request[QLatin1String(name)].toString();
    if (text.isEmpty() || text.size() > 128) throw Refusal(400, "The network or the social id is missing or too long.");
    return text;
}

/// Links a social profile to the caller's account. It is removed from an account that had it, and replaces the caller's
/// former profile of that network.
QByteArray updateSocial(const Call& call) {
    const QJsonObject request = call.json();
    call.server.database.run("INSERT OR REPLACE INTO socialLinks (network, socialId, account) VALUES (?, ?, ?)",
                             {socialMember(request, "socialKey"), socialMember(request, "socialID"), call.account});
    return success();
}

QByteArray removeSocial(const Call& call) {
    call.server.database.run("DELETE FROM socialLinks WHERE network = ? AND account = ?",
                             {socialMember(call.json(), "socialKey"), call.account});
    return success();
}

QByteArray getSocial(const Call& call) {
    const QJsonObject request = call.json();
    const auto links =
        call.server.database.run("SELECT account FROM socialLinks WHERE network = ? AND socialId = ?",
                                 {socialMember(request, "socialKey"), socialMember(request, "socialID")});
    if (links.isEmpty()) return success({{"token", ""}, {"pin", 0}});
    return credentialsOf(call, links.first().value("account").toString());
}

/// Serves the pictures of the social network's test profiles.
HttpAnswer portrait(const Call& call) {
    static const QRegularExpression plainName(QRegularExpression::anchoredPattern("[a-z0-9-]+"));
    const QString& id = call.path.first();
    const QImage picture =
        plainName.match(id).hasMatch() ? QImage(":/Fernhallow/content/portraits/" + id + ".svg") : QImage();
    if (picture.isNull()) throw Refusal(404, "There is no such portrait.");
    QBuffer png;
    picture.save(&png, "PNG");
    return {200, png.data(), "image/png"};
}

// These endpoints don't check that a caller owns the social id, and getSocial answers with the account's token and PIN.
// So only a developer's server has them.
constexpr Endpoint socialRows[] = {
    {"POST", "/user/updateSocial", Caller::Player, updateSocial, Served::ForDevelopers},
    {"POST", "/user/removeSocial", Caller::Player, removeSocial, Served::ForDevelopers},
    {"POST", "/user/getSocial", Caller::Player, getSocial, Served::ForDevelopers},
    {"GET", "/portraits/*", Caller::Anyone, portrait, Served::ForDevelopers},
};

}

std::span<const Endpoint> socialEndpoints() { return socialRows; }

}
