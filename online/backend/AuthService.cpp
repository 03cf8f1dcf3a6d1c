/*
 * Builds each account request, hands it to the RequestHandler and gives its answer back. Login and
 * creation go out as Anybody, the other calls as Player. LoginUser, CreataAccount and RefreshToken
 * wait for the answer so that they can store its token; an answer without success leaves the
 * stored token as it was. The other requests return the pending call unchanged.
 */
#include "online/backend/AuthService.h"

namespace Quillmere {

namespace {

QString json(const auto& request) { return GraphSerializerImplementation::SerializeObject(request); }

}

QString ResponseUserDocument::ToString() const {
    return _id + " socialContext: " + socialContext + " profilId: " + socialProfileId + " name: " + userName +
           " img: " + profileImageURL + " profilLing: " + profileLink + " lastLogin: " + lastLogin;
}

// Takes copies because a coroutine can outlive the caller's strings.
Async<LoginResponse> AuthService::LoginUser(QString userId, QString pin) {
    const LoginResponse answer = co_await IsUserValid(userId, pin);
    if (answer.success) _token.SaveUserToken(answer.token);
    co_return answer;
}

Async<LoginResponse> AuthService::IsUserValid(const QString& userId, const QString& pin) {
    // The social members stay unset for a login by id and PIN. This method is no coroutine and
    // builds the request text before it returns, so the two references need not live longer.
    const LoginRequest login{userId, pin};
    return _requests.ExecutePostCall<LoginResponse>("/user/login", {}, json(login), RequestHandler::Anybody);
}

Async<LoginResponse> AuthService::CreataAccount(QString locale) {
    const LoginResponse answer = co_await _requests.ExecutePutCall<LoginResponse>("/user/create", "?locale=" + locale,
                                                                                  {}, RequestHandler::Anybody);
    // An unreadable token must not replace the stored one.
    if (answer.success && JWTUtil::GetTokenData(answer.token)) _token.SaveUserToken(answer.token);
    // The caller gets the answer as it came, even if its token was not stored.
    co_return answer;
}

Async<RefreshTokenResponse> AuthService::RefreshToken() {
    const RefreshTokenResponse answer =
        co_await _requests.ExecuteGetCall<RefreshTokenResponse>("/user/refreshtoken", {}, RequestHandler::Player);
    if (answer.success) _token.SaveUserToken(answer.token);
    co_return answer;
}

std::optional<QString> AuthService::GetUserId() const {
    const auto data = _token.GetTokenData();
    // Missing token data and an empty user id both count as no user.
    return data && !data->userId.isEmpty() ? std::optional(data->userId) : std::nullopt;
}

Async<GetPinResponse> AuthService::GetPin() {
    return _requests.ExecuteGetCall<GetPinResponse>("/user/pin", {}, RequestHandler::Player);
}

Async<GetProfileResponse> AuthService::GetProfile() {
    return _requests.ExecuteGetCall<GetProfileResponse>("/user/profile", {}, RequestHandler::Player);
}

Async<GetProfileResponse> AuthService::UpdateProfile(const UpdateProfileRequest& profile) {
    return _requests.ExecutePostCall<GetProfileResponse>("/user/update", {}, json(profile), RequestHandler::Player);
}

Async<BaseResponse> AuthService::UpdateSocialData(const UpdateSocialDataRequest& data) {
    return _requests.ExecutePostCall<BaseResponse>("/user/updateSocialData", {}, json(data), RequestHandler::Player);
}

}
