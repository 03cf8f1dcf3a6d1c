#pragma once

#include "online/backend/JWTUtil.h"
#include "online/backend/RequestHandler.h"

namespace Quillmere {

struct GetVersionResponse : BaseResponse {
    QString version;

    DESCRIBE(version, success)
};

struct AuthorizedGetResponse : BaseResponse {
    /// The caller's token as the backend read it.
    TokenData tokenData;

    DESCRIBE(tokenData, success)
};

/// Asks the backend for its version, and for the caller's token as it reads it.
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
