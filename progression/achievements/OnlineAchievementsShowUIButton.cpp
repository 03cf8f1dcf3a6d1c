#include "progression/achievements/OnlineAchievementsShowUIButton.h"

#include "engine/platform/GameServices.h"
#include "online/signin/SocialSignInHandler.h"
#include "ui/views/NavigationService.h"

namespace Quillmere {

void OnlineAchievementsShowUIButton::Construct(GameServices& platform, NavigationService& navigation,
                                               const SocialService* service, SocialUser* user) {
    _platform = &platform;
    _navigation = &navigation;
    _offered = user && service && service->ShouldShowSocialAchievementsButton();
    if (!_offered) return;
    _name = platform.name();
    _icon = platform.icon();
    const auto show = [this, user] {
        _signedIn = user->SignedIn();
        emit changed();
    };
    user->addObserver("SignedIn", *this, show);
    show();
}

void OnlineAchievementsShowUIButton::click() {
    if (_signedIn)
        _platform->showAchievements();
    else
        _navigation->OpenAccount();
}

}
