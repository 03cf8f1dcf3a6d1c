#include "core/configuration/TallowbyConfig.h"
#include "engine/data/MD5Helper.h"
#include "server/Endpoint.h"

#include <QCryptographicHash>
#include <QJsonArray>
#include <QJsonDocument>

namespace Quillmere {

namespace {

const TallowbyConfig& shippedMaker() {
    static const TallowbyConfig maker = TallowbyConfig::read();
    return maker;
}

/// The list of news. The game asks for text keys, the maker's page for the texts themselves.
QByteArray newsList(const Call& call) {
    static const QJsonObject news = QJsonDocument::fromJson(ShippedFolder().read("news.json")).object();
    const QString game = call.parameter("game"), language = call.parameter("language");
    if (call.parameter("action") != u"getNews") throw Refusal(404, "There is no such action.");
    if (call.parameter("hash") != MD5Hash::GenerateString(shippedMaker().newsSigningWord + game + language))
        throw Refusal(403, "The request is not signed.");

    QJsonArray entries;
    if (game.toInt() == shippedMaker().gameId) entries = news["game"].toArray();
    if (game.toInt() == shippedMaker().newsPageGameId) entries = news["page"][language].toArray();
    return QJsonDocument(entries).toJson(QJsonDocument::Compact);
}

QByteArray registerPromotedInstall(const Call& call) {
    const QUrlQuery form(QString::fromUtf8(call.body));
    const auto field = [&](const char* name) { return form.queryItemValue(name); };
    const QString text = field("userId") + field("gameId") + field("targetId") + shippedMaker().promotionSigningText;
    const QString hash = QCryptographicHash::hash(text.toLatin1(), QCryptographicHash::Sha1).toHex();
    if (field("mode") != u"registerinstall" || field("hash") != hash) throw Refusal(403, "The form is not signed.");

    const QString key = "install " + hash;
    if (call.server.database.setting(key).toBool()) return R"({"status":"ALREADY_INSTALLED"})";
    call.server.database.setSetting(key, 1);
    return R"({"status":"OK"})";
}

constexpr Endpoint newsRows[] = {
    {"GET", "/tb_partner/public/index.php", Caller::Anyone, newsList},
    {"POST", "/crosspromo", Caller::Anyone, registerPromotedInstall, Served::ForDevelopers},
};

}

std::span<const Endpoint> newsEndpoints() { return newsRows; }

}
