/*
 * Loads the maker's settings from a folder, derives user numbers from installation ids and fills
 * in the feedback address.
 */
#include "core/configuration/TallowbyConfig.h"

#include "engine/data/GeneralForm.h"
#include "engine/data/MD5Helper.h"

namespace Quillmere {

TallowbyConfig TallowbyConfig::read(const Folder& folder) {
    return fromJson<TallowbyConfig>(folder.read("maker.json"));
}

int TallowbyConfig::UserID(const QString& installationId) { return MD5Hash::GenerateInt(installationId); }

QString TallowbyConfig::FeedBackUrl(const QString& languageCode) const {
    // `replace` changes the string it is called on, so it works on a copy and the template stays.
    return QString(ratingUrl).replace("{0}", languageCode.toLower()).replace("{1}", QString::number(gameId));
}

}
