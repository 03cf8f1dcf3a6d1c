/*
 * Asks the platform for the current sign-in state, and keeps the wish to sign in at the start as
 * "1" or "0"; text that is no number means no.
 */
#include "online/account/SocialUser.h"

#include "engine/platform/GameServices.h"
#include "engine/storage/Preferences.h"

namespace Quillmere {

namespace {

const QString SignInOnStartKey = "SocialConnectOnStart";

}

bool SocialUser::SignedIn() const { return _platform.isSignedIn(); }

bool SocialUser::SignInOnStart() const { return _preferences.read(SignInOnStartKey).toInt() > 0; }

void SocialUser::SetSignInOnStart(bool wanted) {
    _preferences.write(SignInOnStartKey, wanted ? "1" : "0");
    _preferences.save();
}

}
