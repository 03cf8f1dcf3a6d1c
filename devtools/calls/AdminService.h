#pragma once

#include "online/backend/AuthService.h"
#include "online/backend/SaveGameService.h"

namespace Quillmere {

/// The profile of a new account.
struct AdminLoginRequest {
    static constexpr auto TypeName = "BackendService.AdminLoginRequest";

    QString name, firstName, lastName, email, pictureURL, gender, locale;

    DESCRIBE(name, firstName, lastName, email, pictureURL, gender, locale)
};

struct LoginAdminRequest {
    static constexpr auto TypeName = "BackendService.LoginAdminRequest";

    QString userName, pin;

    DESCRIBE(userName, pin)
};

struct BannedUserResponse {
    QString _id, userId;
    /// Milliseconds since 1970, UTC.
    qint64 banTime = 0;
    QString socialContext, socialProfileId, email;

    DESCRIBE(_id, userId, banTime, socialContext, socialProfileId, email)
};

struct GetBannedUsersResponse : BaseResponse {
    std::vector<BannedUserResponse> bannedUsers;

    DESCRIBE(bannedUsers, success)
};

struct DeleteUserResponse : BaseResponse {
    std::optional<bool> deleted;
    QString userId;
    bool banned = false;

    DESCRIBE(deleted, userId, banned, success)
};

struct DeleteBanResponse : BaseResponse {
    int deletedEntries = 0;

    DESCRIBE(deletedEntries, success)
};

/// The operators' calls for accounts. A login as administrator replaces the player's token until the player logs in
/// again.
class AdminService {
public:
    AdminService(RequestHandler& requests, JWTUtil& token) : _requests(requests), _token(token) {}

    /// Works once for a server, which writes the administrator's PIN into a file of its own folder.
    Async<BaseResponse> CreateDefaultAccount();
    Async<LoginResponse> AdminLoginUser(const LoginAdminRequest& loginData);
    Async<RefreshTokenResponse> RefreshToken();

    Async<LoginResponse> CreateAccount(const AdminLoginRequest& userData);
    Async<DeleteUserResponse> DeleteUser(const QString& userId, bool ban);
    Async<GetBannedUsersResponse> GetBannedUsers(std::optional<int> from, std::optional<int> limit);
    /// Deletes bans by the first of these values that is not empty.
    Async<DeleteBanResponse> DeleteBan(const QString& userId, const QString& socialProfileId, const QString& email);
    Async<UpdateSaveGameResponse> UpdateValues(const QString& key, const std::vector<PatchObject>& patchJson,
                                               const QString& userId);

private:
    template<class Answer>
    Async<Answer> keepingToken(Async<Answer> call);

    RequestHandler& _requests;
    JWTUtil& _token;
};

}
