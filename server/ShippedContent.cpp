#include "server/ShippedContent.h"

#include "server/RawJson.h"

#include <QCryptographicHash>
#include <QDateTime>
#include <QDir>
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <QtEndian>

namespace Quillmere {

namespace {

const QDir shipped(":/Fernhallow/content");

QByteArray read(const QString& name) {
    QFile file(shipped.filePath(name));
    if (!file.open(QIODevice::ReadOnly)) throw std::runtime_error("Missing in the game: " + name.toStdString());
    return file.readAll();
}

QFileInfoList textFiles() { return shipped.entryInfoList({"texts.*.json"}, QDir::Files, QDir::Name); }

QByteArray json(const QJsonObject& object) { return QJsonDocument(object).toJson(QJsonDocument::Compact); }

QByteArray backendAt(const QUrl& address) {
    // Games put the port behind the url, so an address with a path carries its port itself.
    const bool hasPath = !address.path().isEmpty();
    const QString url = address.toString(hasPath ? QUrl::None : QUrl::RemovePort);
    const int port = hasPath ? -1 : address.port(address.scheme() == u"https" ? 443 : 80);
    const QJsonObject server{
        {"serverUrl", url},     {"serverPort", port},     {"serverRoute", ""},
        {"chatServerUrl", url}, {"chatServerPort", port}, {"chatServerRoute", ""},
    };
    return json({{"liveConfig", server}, {"stagingConfig", server}});
}

int numberOf(const QByteArray& text) {
    const QByteArray digest = QCryptographicHash::hash(text, QCryptographicHash::Sha256);
    return int(qFromBigEndian<quint32>(digest.constData()) % 1'000'000);
}

}

QStringList shippedIds(const QString& file, QByteArrayView list) {
    const QByteArray content = read(file);
    QStringList ids;
    for (const QJsonValue entry : QJsonDocument::fromJson(rawMember(content, list).toByteArray()).array())
        ids << entry["id"].toString();
    return ids;
}

ShippedContent::ShippedContent(const QUrl& address)
    : _configuration(withRawMember(read("config.json"), "backendConfig", backendAt(address))) {
    const auto version = QJsonDocument::fromJson(rawMember(_configuration, "configVersion").toByteArray()).object();
    _version = {version["major"].toInt(), version["minor"].toInt(), numberOf(_configuration)};
    _configuration =
        withRawMember(_configuration, "configVersion",
                      json({{"major", _version.major}, {"minor", _version.minor}, {"increment", _version.increment}}));
}

QByteArray ShippedContent::texts() const {
    QByteArray languages = "{}";
    for (const QFileInfo& file : textFiles())
        languages = withRawMember(languages, file.completeSuffix().section('.', 0, 0).toUtf8(), read(file.fileName()));
    return languages;
}

QString ShippedContent::textsDate() const {
    QDateTime newest = QDateTime::fromSecsSinceEpoch(0);
    for (const QFileInfo& file : textFiles())
        newest = qMax(newest, file.lastModified());
    return newest.toUTC().toString("yyyy-MM-dd HH:mm:ss");
}

}
