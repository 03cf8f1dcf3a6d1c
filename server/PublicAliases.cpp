#include "server/PublicAliases.h"

#include "engine/storage/Folder.h"
#include "server/RawJson.h"
#include "server/ServerDatabase.h"
#include "server/ShippedContent.h"

#include <QJsonArray>
#include <QJsonDocument>

namespace Quillmere {

namespace {

constexpr qsizetype longestSocialName = 128, longestPictureAddress = 512;

}

PublicAliases::PublicAliases(ServerDatabase& database, bool isForDevelopers)
    : _isAnythingAllowed(isForDevelopers), _portraits(shippedIds("portraits.json", "portraits")) {
    allowNamesOf(ShippedFolder().read("config.json"));
    for (const auto& row : database.run("SELECT document FROM configurations"))
        allowNamesOf(row.value(0).toByteArray());
}

void PublicAliases::allowNamesOf(QByteArrayView configuration) {
    const auto wheels = QJsonDocument::fromJson(rawMember(configuration, "wheelConfig").toByteArray());
    for (const QJsonValue name : wheels["names"].toArray())
        _names << name.toString();
    for (const QJsonValue surname : wheels["surnames"].toArray())
        _surnames << surname.toString();
}

bool PublicAliases::isName(const QString& name) const {
    if (name.isEmpty() || (_isAnythingAllowed && name.size() <= longestSocialName)) return true;
    const QStringList words = name.split(';');
    return words.size() == 2 && _names.contains(words[0]) && _surnames.contains(words[1]);
}

bool PublicAliases::isPicture(const QString& picture) const {
    if (picture.isEmpty() || (_isAnythingAllowed && picture.size() <= longestPictureAddress)) return true;
    return _portraits.contains(picture);
}

}
