#pragma once

#include "online/backend/AuthService.h"

namespace Quillmere {

/// The token and the PIN of the linked account; both are empty when there is none.
using GetSocialResponse = LoginResponse;

/// The backend's links between accounts and the profiles of social networks, and the player's public profile.
class SocialBackend {
public:
    explicit SocialBackend(RequestHandler& requests) : _requests(requests) {}

    Async<BaseResponse> UpdateSocial(const QString& socialKey, const QString& socialID);
    Async<BaseResponse> RemoveSocial(const QString& socialKey);
    Async<GetSocialResponse> GetSocial(const QString& socialKey, const QString& socialID);
    Async<BaseResponse> UpdateSocialProfile(const QString& name, const QString& imageURL, int level);

private:
    template<class Answer>
    Async<Answer> post(const char* path, const auto& request);

    RequestHandler& _requests;
};

}
