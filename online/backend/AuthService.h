#pragma once

#include "online/backend/JWTUtil.h"
#include "online/backend/RequestHandler.h"

namespace Quillmere {

struct LoginRequest {
    static constexpr auto TypeName = "BackendService.LoginRequest";

    struct Data {
        QString socialProfileId, token;

        DESCRIBE(socialProfileId, token)
    };

    QString userId, pin;
    /// Set for a login through a social network.
    std::optional<QString> socialContext = {};
    std::optional<Data> data = {};

    DESCRIBE(userId, pin, socialContext, data)
};

/// Empty members leave the stored profile unchanged.
struct UpdateProfileRequest {
    static constexpr auto TypeName = "BackendService.UpdateProfileRequest";

    QString userName, firstName, lastName, email, gender, locale, pictureURL;

    DESCRIBE(userName, firstName, lastName, email, gender, locale, pictureURL)
};

struct UpdateSocialDataRequest {
    static constexpr auto TypeName = "BackendService.UpdateSocialDataRequest";

    QString socialContext, socialProfileId, profileURL, pictureURL, token;

    DESCRIBE(socialContext, socialProfileId, profileURL, pictureURL, token)
};

struct LoginResponse : BaseResponse {
    QString token;
    int pin = 0;

    QString Pin() const { return QString::number(pin); }

    DESCRIBE(token, pin, success)
};

struct RefreshTokenResponse : BaseResponse {
    QString token;

    DESCRIBE(token, success)
};

struct GetPinResponse : BaseResponse {
    QString pin;

    DESCRIBE(pin, success)
};

/// The player's profile at the backend.
struct ResponseUserDocument {
    QString _id, socialProfileId, userName, profileImageURL, socialContext, profileLink, lastLogin;

    QString ToString() const;

    DESCRIBE(_id, socialProfileId, userName, profileImageURL, socialContext, profileLink, lastLogin)
};

struct GetProfileResponse : BaseResponse {
    ResponseUserDocument user;

    QString ToString() const { return user.ToString(); }

    DESCRIBE(user, success)
};

/// Calls for the player's account at the backend. A new token in an answer is stored before the call returns.
class AuthService {
public:
    AuthService(RequestHandler& requests, JWTUtil& token) : _requests(requests), _token(token) {}

    Async<LoginResponse> LoginUser(QString userId, QString pin);
    /// Checks the id and the PIN without storing the new token.
    Async<LoginResponse> IsUserValid(const QString& userId, const QString& pin);
    Async<LoginResponse> CreataAccount(QString locale);
    Async<RefreshTokenResponse> RefreshToken();
    Async<GetPinResponse> GetPin();
    Async<GetProfileResponse> GetProfile();
    Async<GetProfileResponse> UpdateProfile(const UpdateProfileRequest& profile);
    Async<BaseResponse> UpdateSocialData(const UpdateSocialDataRequest& data);
    void Logout() { _token.DeleteUserToken(); }
    /// The user id in the stored token. Sends no request.
    std::optional<QString> GetUserId() const;

private:
    RequestHandler& _requests;
    JWTUtil& _token;
};

}
