/*
 * Lets one button sign the player in or out, depending on the current state, and updates what it
 * shows when "SignedIn" changes.
 */
#include "online/signin/OnlineAchievementsSignInOutButton.h"

#include "online/signin/SocialSignInHandler.h"

namespace Quillmere {

void OnlineAchievementsSignInOutButton::Construct(SocialService& service, SocialUser& user) {
    _service = &service;
    _user = &user;
    _offered = service.ShouldShowSignInOutButton();
    _platform = service.Name();
    _icon = service.Icon();
    user.addObserver("SignedIn", this, &OnlineAchievementsSignInOutButton::show);
    show();
}

void OnlineAchievementsSignInOutButton::click() {
    if (_user->SignedIn()) {
        _service->SignOut(*_user);
        _user->SetSignInOnStart(false);
    } else {
        // The lambda holds the user and not the button, so the answer does not need the button to
        // exist still. A failed sign-in also turns off signing in on start.
        _service->SignIn(*_user, [user = _user](bool signedIn) { user->SetSignInOnStart(signedIn); });
    }
}

void OnlineAchievementsSignInOutButton::show() {
    _signedIn = _user->SignedIn();
    emit changed();
}

}
