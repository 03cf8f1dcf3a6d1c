#pragma once

#include "engine/data/Describe.h"
#include "engine/device/Log.h"
#include "engine/network/HttpClient.h"
#include "state/saving/SaveGameAdapter.h"

namespace Quillmere {

class BackendUser;
class JWTUtil;

/// The common member of all answers of the backend.
struct BaseResponse {
    bool success = false;

    DESCRIBE(success)
};

/// Thrown when the backend has understood the request and declines it.
struct RequestDeclined : RequestError {
    using RequestError::RequestError;
};

inline QString errorTypeName(const RequestError& error) {
    return std::array{"HTTPError", "NetworkError", "InternalError"}[error.errorType];
}

/// The text for the log: what has failed, and the reason.
inline QString failureText(const QString& what, const RequestError& error) {
    return QStringLiteral("%1. Error : Type %2 | ResponseCode %3 | Message %4 ")
        .arg(what, errorTypeName(error), QString::number(error.responsCode), error.message);
}

/// Reads the backend's answer. Throws a RequestError when it is no valid answer.
template<class T>
T readAnswer(const QString& text) {
    try {
        if (auto answer = GraphSerializerImplementation::Deserialize<T>(text)) return std::move(*answer);
    } catch (const JsonError& error) {
        Log::error(error.what());
    }
    throw RequestError("The answer cannot be read.", 0, RequestError::InternalError);
}

/// Sends requests to the game backend. A call returns its answer or throws a RequestError. When the backend refuses the
/// player's token, the call is repeated once after a new login.
class RequestHandler {
public:
    enum RequestType { Get, Post, Delete, Put };
    /// The caller of a request. Requests of the player carry the token.
    enum Caller { Anybody, Player };
    using Headers = decltype(HttpClient::Request::headers);

    RequestHandler(HttpClient& http, JWTUtil& token, const BackendUser& user)
        : _http(http), _token(token), _user(user) {}

    /// A negative port is left out of the address.
    void InitializeServer(const QString& url, int port);
    bool Initialized() const { return !_url.isEmpty(); }
    /// The HTTP status of the last answer, 0 when none came.
    int LastStatus() const { return _lastStatus; }

    // `pathParams` is empty or begins with "?"; `dataJsonStr` is the JSON text of the body, if there is one.

    template<class T>
    Async<T> ExecuteGetCall(const QString& path, const QString& pathParams, Caller caller,
                            const Headers& headers = {}) {
        return execute<T>({Get, path, pathParams, {}, caller, headers});
    }
    template<class T>
    Async<T> ExecutePostCall(const QString& path, const QString& pathParams, const QString& dataJsonStr, Caller caller,
                             const Headers& headers = {}) {
        return execute<T>({Post, path, pathParams, dataJsonStr, caller, headers});
    }
    template<class T>
    Async<T> ExecutePutCall(const QString& path, const QString& pathParams, const QString& dataJsonStr, Caller caller) {
        return execute<T>({Put, path, pathParams, dataJsonStr, caller});
    }
    template<class T>
    Async<T> ExecuteDeleteCall(const QString& path, const QString& pathParams, const QString& dataJsonStr,
                               Caller caller) {
        return execute<T>({Delete, path, pathParams, dataJsonStr, caller});
    }

    /// Blocks the game until the backend has answered, for up to 2 seconds. Returns whether it has accepted the
    /// request.
    bool ExecuteSendAndForgetPostCall(const QString& path, const QString& pathParams, const QString& dataJsonStr,
                                      Caller caller, const Headers& headers = {});

private:
    struct Call {
        RequestType type;
        QString path, pathParams, body;
        Caller caller;
        Headers headers = {};
    };

    template<class T>
    Async<T> execute(Call call) {
        const QString text = co_await answer(std::move(call));
        co_return readAnswer<T>(text);
    }

    Async<QString> answer(Call call);
    Async<QString> attempt(Call call);
    HttpClient::Request prepare(const Call& call) const;
    QString getServiceUrl(const Call& call) const;

    HttpClient& _http;
    JWTUtil& _token;
    const BackendUser& _user;
    QString _url;
    int _port = -1;
    int _lastStatus = 0;
};

}
