#pragma once

#include "engine/data/Describe.h"

#include <QLocale>

namespace Quillmere {

namespace TallowbyLanguageHelper {

/// The language code of the promotion service, which differs from LanguageHelper's for six languages.
QString GetLanguageCode(QLocale::Language language);

}

struct AppStoreObject {
    QString Name, Scheme;
};

/// The names of the platform and its store at the promotion service.
namespace OsAndStoreHelper {

inline const AppStoreObject AmazonStore{"amazon", "amzn://"};
inline const AppStoreObject AppleStore{"apple", "itms-apps://"};
inline const AppStoreObject GoogleStore{"google", "market://"};

QString OS();
const AppStoreObject& AppStore(const QString& deviceModel);

}

/// The data about the game and its player for the promotion page.
struct CrossPromotionGameData {
    int GameId = 0, UserId = 0, CustomReward = 0;
    QString Lang, OS, Store;

    QString toJsonText() const;
};

/// An app that the player was sent to install. It is kept until the service has confirmed the install.
struct CrossPromotionInstallData {
    int GameId = 0;
    QString PackageName, Hash;

    bool operator==(const CrossPromotionInstallData&) const = default;

    DESCRIBE(GameId, PackageName, Hash)
};

struct CrossPromotionInstalls {
    static constexpr auto PreferenceKey = "CrosspromoInstalls";

    std::vector<CrossPromotionInstallData> records;

    void describe(Members& members) { members("CrossPromotionInstallData", records); }
};

}
