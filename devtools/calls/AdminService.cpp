/*
 * Turns the operators' actions into requests, with single values in the query and structures in
 * the body. AdminLoginUser and RefreshToken pass their answers through keepingToken, which stores
 * the new token. The calls sent as RequestHandler::Player build on it, so an administrator must
 * have logged in before them.
 */
#include "devtools/calls/AdminService.h"

#include "engine/data/GeneralForm.h"

#include <QUrl>

namespace Quillmere {

namespace {

// Encodes the value but leaves @ readable: "email" with "a+b@c" gives "?email=a%2Bb@c". The name
// is inserted as it is. The result opens the query, so further parts must be joined with &.
QString queryOf(const char* name, const QString& value) {
    return '?' + QLatin1StringView(name) + '=' + QUrl::toPercentEncoding(value, "@");
}

}

// Saves the token only from a successful answer, so a refused login leaves the former token in
// use. The caller receives the answer in both cases.
template<class Answer>
Async<Answer> AdminService::keepingToken(Async<Answer> call) {
    const Answer answer = co_await call;
    if (answer.success) _token.SaveUserToken(answer.token);
    co_return answer;
}

Async<BaseResponse> AdminService::CreateDefaultAccount() {
    // Sent as Anybody, because this must work before there is an administrator to log in.
    return _requests.ExecutePostCall<BaseResponse>("/admin/createDefaultAccount", {}, {}, RequestHandler::Anybody);
}

Async<LoginResponse> AdminService::AdminLoginUser(const LoginAdminRequest& loginData) {
    const QString body = GraphSerializerImplementation::SerializeObject(loginData);
    return keepingToken(_requests.ExecutePostCall<LoginResponse>("/admin/login", {}, body, RequestHandler::Anybody));
}

Async<RefreshTokenResponse> AdminService::RefreshToken() {
    return keepingToken(
        _requests.ExecuteGetCall<RefreshTokenResponse>("/admin/refreshtoken", {}, RequestHandler::Player));
}

// The answer has the type of a login, but its token is not saved, so the administrator stays
// logged in instead of becoming the new account.
Async<LoginResponse> AdminService::CreateAccount(const AdminLoginRequest& userData) {
    const QString body = GraphSerializerImplementation::SerializeObject(userData);
    return _requests.ExecutePostCall<LoginResponse>("/admin/createAccount", {}, body, RequestHandler::Player);
}

Async<DeleteUserResponse> AdminService::DeleteUser(const QString& userId, bool ban) {
    // The ban is added only when wanted: user "u1" gives "?userId=u1" or "?userId=u1&ban=true".
    const QString query = queryOf("userId", userId) + (ban ? "&ban=true" : "");
    return _requests.ExecuteDeleteCall<DeleteUserResponse>("/admin/deleteUser", query, {}, RequestHandler::Player);
}

Async<GetBannedUsersResponse> AdminService::GetBannedUsers(std::optional<int> from, std::optional<int> limit) {
    // Only absent values are left out, while a zero is sent. From 20 without a limit gives
    // "?from=20", and with neither value there is no query at all.
    QStringList parts;
    if (from) parts << "from=" + QString::number(*from);
    if (limit) parts << "limit=" + QString::number(*limit);
    const QString query = parts.isEmpty() ? QString() : '?' + parts.join('&');
    return _requests.ExecuteGetCall<GetBannedUsersResponse>("/admin/getBannedUsers", query, RequestHandler::Player);
}

Async<DeleteBanResponse> AdminService::DeleteBan(const QString& userId, const QString& socialProfileId,
                                                 const QString& email) {
    const QString query = !userId.isEmpty()            ? queryOf("userId", userId)
                          : !socialProfileId.isEmpty() ? queryOf("socialProfileId", socialProfileId)
                          : !email.isEmpty()           ? queryOf("email", email)
                                                       : QString();
    return _requests.ExecuteDeleteCall<DeleteBanResponse>("/admin/deleteBan", query, {}, RequestHandler::Player);
}

Async<UpdateSaveGameResponse> AdminService::UpdateValues(const QString& key, const std::vector<PatchObject>& patchJson,
                                                         const QString& userId) {
    // Plain JSON without the names of types, unlike the other bodies here. The key travels in the
    // body and the user in the query.
    const QString body = QString::fromUtf8(toJson(UpdateSaveGameRequest{patchJson, key}));
    return _requests.ExecutePostCall<UpdateSaveGameResponse>("/admin/values", queryOf("userId", userId), body,
                                                             RequestHandler::Player);
}

}
