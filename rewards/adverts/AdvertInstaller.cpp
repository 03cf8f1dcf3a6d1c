#include "rewards/adverts/AdvertInstaller.h"

#include "core/configuration/ApplicationSettings.h"
#include "core/configuration/TallowbyConfig.h"
#include "engine/storage/Preferences.h"
#include "rewards/adverts/AdButton.h"
#include "rewards/adverts/AdTimingService.h"
#include "rewards/adverts/Ads.h"
#include "rewards/adverts/TrialAdNetwork.h"
#include "rewards/adverts/VideoAdBonus.h"

namespace Quillmere {

void installAdNetwork(Container& application) {
    application.function<ApplicationSettings>([](Container& container) {
        const Preferences* preferences = container.find<Preferences>();
        return std::make_unique<ApplicationSettings>(!preferences || preferences->read("useAds") != "false");
    });
    application.single<TrialAdNetwork>().as<AdNetwork>();
    application.single<Ads>().eager();
}

void installAdverts(Container& game) {
    game.single<AdTimingService>().eager();
    game.single<VideoAdAlertFactory>();
    game.single<TrialAdvert::Presenter>().eager();
    game.single<VideoAdBonusNotifier>().initialise(&VideoAdBonusNotifier::Initialize);
}

}
