/*
 * Mirrors the state of SocialLogin and SocialProfile into properties for QML. The buttons call the
 * login, whose OnChange leads back to show(), which copies the values and emits one signal for all
 * of them.
 */
#include "online/social/SocialConnectViewControl.h"

#include "engine/platform/SocialNetwork.h"
#include "online/social/SocialLogin.h"
#include "online/social/SocialProfile.h"

namespace Quillmere {

void SocialConnectViewControl::Construct(SocialLogin& login, const SocialProfile& profile,
                                         const SocialNetwork& network) {
    _login = &login;
    _profile = &profile;
    _available = network.isAvailable();
    _network = network.name();
    login.OnChange.add(this, &SocialConnectViewControl::show);
    login.OnLoginSuccess.add(*this, [this](const User&) {
        if (_byHand) emit connectedByHand();
    });
    // Fills the properties at once, for the player may have been signed in before this control
    // existed.
    show();
}

void SocialConnectViewControl::started() {
    if (_available && _login->UsesSilentLogin() && !_login->IsLoggedIn()) _login->LoginSilently();
}

void SocialConnectViewControl::connectButton() {
    if (_login->IsLoggedIn()) return;
    _byHand = true;
    _login->Login();
}

void SocialConnectViewControl::disconnectButton() {
    // Emitted before Logout(), whose OnChange refreshes the properties, so listeners still see the
    // connected state.
    emit disconnected();
    _login->Logout();
}

void SocialConnectViewControl::show() {
    _connected = _login->IsLoggedIn();
    _loading = _login->IsBusy();
    _name = _profile->Name;
    _imageUrl = _profile->ImageURL;
    emit changed();
}

}
