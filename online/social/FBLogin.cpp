/*
 * Turns the callbacks of the social network into awaitable sign-in and profile queries. SignIn()
 * waits for the network's callback, checks the state and then reads the profile, while
 * SilentSignIn() goes straight to the profile if a sign-in exists. Failures travel as LoginError,
 * which the overload with a listener turns into OnError().
 */
#include "online/social/FBLogin.h"

#include "engine/device/Log.h"
#include "engine/platform/SocialNetwork.h"
#include "engine/routines/Task.h"

namespace Quillmere {

namespace {

constexpr auto profileFields = "id,name,gender,locale,first_name,last_name,picture.width(256).height(256)";
const QStringList readPermissions{"email", "public_profile", "user_friends"};

// A field that the answer lacks becomes an empty string, and so does the picture's address if a
// level of picture, data, url is absent.
User userOf(const QVariantMap& answer) {
    User user;
    user.socialContext = "FB";
    user.socialProfileId = answer["id"].toString();
    user.userName = answer["name"].toString();
    user.firstName = answer["first_name"].toString();
    user.lastName = answer["last_name"].toString();
    user.gender = answer["gender"].toString();
    user.locale = answer["locale"].toString();
    user.pictureURL = answer["picture"].toMap()["data"].toMap()["url"].toString();
    return user;
}

}

void FBLogin::Initialize() { _network.activate(); }

Async<User> FBLogin::SignIn() {
    const Task<void> done;
    // The lambda holds its own copy of the task, and completing that copy resumes this routine.
    // The callback brings no result, so the outcome is read from isSignedIn(), and not being
    // signed in counts as cancelled.
    _network.signIn(readPermissions, {*this, [done] { done.complete(); }});
    co_await done;
    if (!_network.isSignedIn()) throw LoginError{LoginError::ErrorType::USER_CANCELD_LOGIN};
    co_return co_await queryProfile();
}

Routine FBLogin::SignIn(ILoginCallback& listener) {
    try {
        listener.OnSignIn(co_await SignIn());
    } catch (const LoginError& error) {
        listener.OnError({}, error.ToString());
    }
}

// Not a coroutine itself: the choice between the two is made at the call, and the caller awaits
// whichever was returned.
Async<User> FBLogin::SilentSignIn() { return _network.isSignedIn() ? queryProfile() : SignIn(); }

void FBLogin::SignOut() { _network.signOut(); }

Async<User> FBLogin::queryProfile() {
    const Task<std::pair<QString, QVariantMap>> reply;
    const auto take = [reply](const QString& error, const QVariantMap& fields) { reply.complete({error, fields}); };
    _network.query("me?access_token=" + _network.accessToken() + "&fields=" + profileFields, {*this, take});
    const auto [error, fields] = co_await reply;
    if (!error.isEmpty()) throw LoginError{.Message = error};

    User user = userOf(fields);
    // The token is not among the requested profile fields, so it comes from the network.
    user.token = _network.accessToken();
    Log::info("Facebook Login response values: socialProfileId " + user.socialProfileId + " | name " + user.userName +
              " | firstName " + user.firstName + " | lastName " + user.lastName + " | pictureURL " + user.pictureURL +
              " | gender " + user.gender + " | locale " + user.locale);
    co_return user;
}

}
