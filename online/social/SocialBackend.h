#pragma once

#include "engine/data/OrderedMap.h"
#include "online/backend/AuthService.h"

namespace Quillmere {

// The text forms of these answers go to the log, so they hold no credentials.

struct UpdateSocialResponse : BaseResponse {
    QString ToString() const { return "UpdateSocialResponse"; }
};

struct RemoveSocialResponse : BaseResponse {
    QString ToString() const { return "RemoveSocialResponse"; }
};

struct UpdateSocialProfileResponse : BaseResponse {
    QString ToString() const { return "UpdateSocialProfileResponse"; }
};

/// The token and the PIN of the linked account; both are empty when there is none.
struct GetSocialResponse : LoginResponse {
    QString ToString() const { return "GetSocialResponse"; }
};

/// The linked profiles of a player: from the network's key to the social id.
struct SocialDataReponse : BaseResponse {
    OrderedMap<QString, QString> socialProfiles;

    DESCRIBE(socialProfiles, success)
};

/// The backend's links between accounts and the profiles of social networks, and the player's public profile.
class SocialBackend {
public:
    explicit SocialBackend(RequestHandler& requests) : _requests(requests) {}

    Async<UpdateSocialResponse> UpdateSocial(const QString& socialKey, const QString& socialID);
    Async<RemoveSocialResponse> RemoveSocial(const QString& socialKey);
    Async<GetSocialResponse> GetSocial(const QString& socialKey, const QString& socialID);
    Async<UpdateSocialProfileResponse> UpdateSocialProfile(const QString& name, const QString& imageURL, int level);

private:
    template<class Answer>
    Async<Answer> post(const char* path, const auto& request);

    RequestHandler& _requests;
};

}
