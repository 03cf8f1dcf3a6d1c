#pragma once

#include "core/time/TimeSyncService.h"
#include "online/backend/JWTUtil.h"
#include "online/backend/RequestHandler.h"

namespace Quillmere {

struct GetTimeResponse : BaseResponse {
    /// Milliseconds since 1970, UTC.
    qint64 time = 0;

    DESCRIBE(time, success)
};

/// Asks the backend for its time, which also shows whether it can be reached.
class TimeBackend : public ServerClock {
public:
    explicit TimeBackend(RequestHandler& requests) : _requests(requests) {}

    Async<GetTimeResponse> GetTime() {
        return _requests.ExecuteGetCall<GetTimeResponse>("/time", {}, RequestHandler::Anybody);
    }
    Async<DateTime> GetServerTime() override {
        co_return DateTime::fromUnixMilliseconds(double((co_await GetTime()).time));
    }

private:
    RequestHandler& _requests;
};

}
