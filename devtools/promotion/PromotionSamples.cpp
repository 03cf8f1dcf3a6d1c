#include "devtools/promotion/PromotionSamples.h"

#include "core/configuration/TallowbyConfig.h"
#include "engine/data/GeneralForm.h"
#include "engine/device/Log.h"
#include "engine/scene/Stage.h"
#include "ui/news/News.h"
#include "ui/promotion/PromoHandler.h"
#include "ui/promotion/RatingHandler.h"

namespace Quillmere {

void TrialApps::LaunchApp(const QString& packageName) { Log::info("The app " + packageName + " would start now"); }

void installPromotionSamples(Container& game) {
    TallowbyConfig& maker = game.get<TallowbyConfig>();
    maker.storeUrl = "/store/{0}";
    maker.promotionUrl = "/";

    PromoSettings& promotion = game.get<PromoSettings>();
    promotion.pictures = "/Fernhallow/Devtools/devtools/promotion";
    readJson(Folder(':' + promotion.pictures).read("games.json"), promotion);
}

void PromotionSamples::Construct(TrialApps& apps) {
    _apps = &apps;
    _appsInstalled = apps.installed;
    emit appsInstalledChanged();
}

void PromotionSamples::showNewsPage() { create<News>(container(), "NewsLook.qml"); }

void PromotionSamples::showRating() { container().get<RatingHandler>().Show(); }

void PromotionSamples::showPromotion() { container().get<PromoHandler>().Show(); }

void PromotionSamples::forgetHiddenNews() {
    for (const char* key : {HiddenNews::Key, News::HiddenOnKey})
        container().get<Preferences>().remove(key);
}

void PromotionSamples::toggleAppsInstalled() {
    _apps->installed = _appsInstalled = !_appsInstalled;
    emit appsInstalledChanged();
}

}
