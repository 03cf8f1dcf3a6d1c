#include "ui/promotion/CrossPromotionData.h"

#include "ui/texts/LanguageHelper.h"

#include <QHash>

namespace Quillmere {

QString TallowbyLanguageHelper::GetLanguageCode(QLocale::Language language) {
    static const QHash<QLocale::Language, QString> codes{{QLocale::Czech, "CZ"},   {QLocale::Danish, "DK"},
                                                         {QLocale::Greek, "GR"},   {QLocale::Portuguese, "BR"},
                                                         {QLocale::Swedish, "SE"}, {QLocale::Vietnamese, "VN"}};
    return codes.value(language, LanguageHelper::GetLanguageCode(language));
}

QString OsAndStoreHelper::OS() {
    const QString product = QSysInfo::productType();
    return product == u"windows" || product == u"ios" ? product : "android";
}

const AppStoreObject& OsAndStoreHelper::AppStore(const QString& deviceModel) {
    return deviceModel.contains("Amazon") ? AmazonStore : GoogleStore;
}

QString CrossPromotionGameData::toJsonText() const {
    return QString(R"({"pure_game":%1,"customReward":"%2","lang":"%3","os":"%4","store":"%5","userId":%6})")
        .arg(QString::number(GameId), QString::number(CustomReward), Lang, OS, Store, QString::number(UserId));
}

}
