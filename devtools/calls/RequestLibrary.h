#pragma once

#include "engine/data/Describe.h"
#include "engine/data/GeneralForm.h"
#include "online/configuration/TallowbyBackend.h"

/// The client of the studio's small configuration backend, whose versions are single numbers. Every call is a POST of
/// JSON. It gives its answer, successful or not, or throws a TallowbyBackend::Failure.
namespace Quillmere::RequestLibrary {

struct Response {
    bool success = false;
    QString error;

    DESCRIBE(success, error)
};
using SetConfigResponse = Response;

struct GetConfigResponse : Response {
    QString config;

    DESCRIBE(config, success, error)
};

struct GetPaymentsResponse : Response {
    std::vector<Json> paymentItems;

    DESCRIBE(paymentItems, success, error)
};

struct SetVersionResponse : Response {
    QString userId, version;

    DESCRIBE(userId, version, success, error)
};

using GetVersionResponse = SetVersionResponse;

struct SaveResponse : Response {
    QString userId;

    DESCRIBE(userId, success, error)
};

struct LoadResponse : Response {
    QString userId, data;

    DESCRIBE(userId, data, success, error)
};

struct UserRequest {
    QString userId;

    DESCRIBE(userId)
};
using GetVersionRequest = UserRequest;

struct SaveRequest {
    QString userId, data;

    DESCRIBE(userId, data)
};

/// An address, and the data that a call to it needs. Controllers and endpoints are routers below another one.
struct Router {
    HttpClient& http;
    QString Route;
    /// The key that allows the caller to write.
    QString writeKey = {};

    Router operator/(const char* name) const { return {http, Route + '/' + name, writeKey}; }

    template<class Answer>
    Async<Answer> Request(const auto& request) const {
        return read<Answer>(post(*this, toJson(request)));
    }

private:
    static Async<QByteArray> post(Router endPoint, QByteArray json);

    template<class Answer>
    static Async<Answer> read(Async<QByteArray> answer) {
        co_return fromJson<Answer>(co_await answer);
    }
};

class ConfigController {
public:
    ConfigController(const Router& parent, const Device& device) : _router(parent / "config"), _device(device) {}

    Async<GetConfigResponse> GetConfig(bool force) const;
    Async<SetConfigResponse> SetConfig(int version, const QString& data) const;
    Async<GetPaymentsResponse> GetPayments() const;

private:
    const Router _router;
    const Device& _device;
};
using Backend = ConfigController;

class UserController {
public:
    UserController(const Router& parent, const Device& device) : _router(parent / "user"), _device(device) {}

    Async<SetVersionResponse> SetVersion() const;
    Async<LoadResponse> Load() const;
    [[noreturn]] void Save() const { throw std::logic_error("The operation is not implemented."); }

private:
    const Router _router;
    const Device& _device;
};

}
