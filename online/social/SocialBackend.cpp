/*
 * Sends the four social requests to the backend. Each public method packs its arguments into a
 * request struct and names the answer type and the path, and post() serializes the struct and
 * hands it to the RequestHandler. The methods only pass on the Async, so a failure surfaces where
 * the caller awaits it.
 */
#include "online/social/SocialBackend.h"

namespace Quillmere {

namespace {

struct UpdateSocialRequest {
    static constexpr auto TypeName = "BackendService.UpdateSocialRequest";

    // The structs are filled by position, so this order must match the braces at the calls. Both
    // fields are strings, and a swap would compile unnoticed.
    QString socialKey, socialID;

    DESCRIBE(socialKey, socialID)
};

struct GetSocialRequest {
    static constexpr auto TypeName = "BackendService.GetSocialRequest";

    QString socialKey, socialID;

    DESCRIBE(socialKey, socialID)
};

struct RemoveSocialRequest {
    static constexpr auto TypeName = "BackendService.RemoveSocialRequest";

    QString socialKey;

    DESCRIBE(socialKey)
};

struct UpdateSocialProfileRequest {
    static constexpr auto TypeName = "BackendService.UpdateSocialProfileRequest";

    QString name, imageURL;
    int level = 0;

    DESCRIBE(name, imageURL, level)
};

}

// Answer cannot be deduced from the arguments, so each call names it. The request is serialized
// before post() returns, and the temporary passed in need not live until the answer arrives. The
// template is defined here, so only this file can instantiate it.
template<class Answer>
Async<Answer> SocialBackend::post(const char* path, const auto& request) {
    return _requests.ExecutePostCall<Answer>(path, {}, GraphSerializerImplementation::SerializeObject(request),
                                             RequestHandler::Player);
}

Async<UpdateSocialResponse> SocialBackend::UpdateSocial(const QString& socialKey, const QString& socialID) {
    return post<UpdateSocialResponse>("/user/updateSocial", UpdateSocialRequest{socialKey, socialID});
}

Async<RemoveSocialResponse> SocialBackend::RemoveSocial(const QString& socialKey) {
    return post<RemoveSocialResponse>("/user/removeSocial", RemoveSocialRequest{socialKey});
}

Async<GetSocialResponse> SocialBackend::GetSocial(const QString& socialKey, const QString& socialID) {
    return post<GetSocialResponse>("/user/getSocial", GetSocialRequest{socialKey, socialID});
}

Async<UpdateSocialProfileResponse> SocialBackend::UpdateSocialProfile(const QString& name, const QString& imageURL,
                                                                      int level) {
    return post<UpdateSocialProfileResponse>("/user/update", UpdateSocialProfileRequest{name, imageURL, level});
}

}
