/*
 * Turns the calls of two controllers into JSON posts. Each method appends its endpoint to the
 * controller's router and fills a small request struct; the router then serialises it, posts it
 * and parses the body into the answer type.
 */
#include "devtools/calls/RequestLibrary.h"

#include "engine/device/Device.h"
#include "engine/device/Log.h"

namespace Quillmere::RequestLibrary {

namespace {

struct GetConfigRequest {
    QString userId;
    bool force;

    DESCRIBE(userId, force)
};

struct SetConfigRequest {
    int version;
    QString data;

    DESCRIBE(version, data)
};

struct SetVersionRequest {
    QString userId, version;

    DESCRIBE(userId, version)
};

// Derived from the installation, so no login is needed. The number is sent as text.
QString userIdOf(const Device& device) { return QString::number(TallowbyConfig::UserID(device.installationId)); }

}

// Takes the router and the JSON by value. Controllers call it on a temporary router, which is gone
// while the coroutine still waits, so references would dangle.
Async<QByteArray> Router::post(Router endPoint, QByteArray json) {
    // Long documents are cut in the log, and the write key isn't logged.
    Log::info("request : " + endPoint.Route + " => " + json.left(TallowbyBackend::LongestInLog));
    HttpClient::Request request{.url = endPoint.Route, .method = "POST", .body = json};
    request.headers.emplace_back("Content-Type", "application/json");
    if (!endPoint.writeKey.isEmpty()) request.headers.emplace_back("apikey", endPoint.writeKey.toUtf8());
    co_return TallowbyBackend::bodyOf(co_await endPoint.http.ask(request));
}

Async<GetConfigResponse> ConfigController::GetConfig(bool force) const {
    return (_router / "get").Request<GetConfigResponse>(GetConfigRequest{userIdOf(_device), force});
}

Async<SetConfigResponse> ConfigController::SetConfig(int version, const QString& data) const {
    return (_router / "set").Request<SetConfigResponse>(SetConfigRequest{version, data});
}

Async<GetPaymentsResponse> ConfigController::GetPayments() const {
    return (_router / "payments").Request<GetPaymentsResponse>(UserRequest{userIdOf(_device)});
}

Async<SetVersionResponse> UserController::SetVersion() const {
    return (_router / "version").Request<SetVersionResponse>(SetVersionRequest{userIdOf(_device), _device.version});
}

Async<LoadResponse> UserController::Load() const {
    return (_router / "load").Request<LoadResponse>(UserRequest{userIdOf(_device)});
}

}
