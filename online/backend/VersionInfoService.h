#pragma once

#include "online/backend/JWTUtil.h"
#include "online/backend/RequestHandler.h"

namespace Quillmere {

struct GetVersionResponse : BaseResponse {
    QString version;

    void describe(Members& members) {
        members("version", version);
        BaseResponse::describe(members);
    }
};

struct AuthorizedGetResponse : BaseResponse {
    /// The caller's token as the backend read it.
    TokenData tokenData;

    void describe(Members& members) {
        members("tokenData", tokenData);
        BaseResponse::describe(members);
    }
};

/// What the backend says of itself, and of the caller.
class VersionInfoService {
public:
    explicit VersionInfoService(RequestHandler& requests) : _requests(requests) {}

    Async<GetVersionResponse> GetVersionInfo() {
        return _requests.ExecuteGetCall<GetVersionResponse>("/version", {}, RequestHandler::Anybody);
    }
    Async<AuthorizedGetResponse> AuthorizedGet() {
        return _requests.ExecuteGetCall<AuthorizedGetResponse>("/version/authorizedGet", {}, RequestHandler::Player);
    }

private:
    RequestHandler& _requests;
};

}
