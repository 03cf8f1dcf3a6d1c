#include "core/configuration/TallowbyConfig.h"

#include "engine/data/GeneralForm.h"

#include <QCryptographicHash>
#include <QtEndian>

#include <limits>

namespace Quillmere {

TallowbyConfig TallowbyConfig::read(const Folder& folder) {
    return fromJson<TallowbyConfig>(folder.read("maker.json"));
}

int TallowbyConfig::UserID(const QString& installationId) {
    const QByteArray digest = QCryptographicHash::hash(installationId.toUtf8(), QCryptographicHash::Md5);
    const auto number = qFromLittleEndian<qint32>(digest.data());
    return number == std::numeric_limits<qint32>::min() ? number : std::abs(number);
}

QString TallowbyConfig::FeedBackUrl(const QString& languageCode) const {
    return QString(ratingUrl).replace("{0}", languageCode.toLower()).replace("{1}", QString::number(gameId));
}

}
